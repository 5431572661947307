using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Kit.Surfaces;
using Infrastructure.Localization;

namespace Game.Kit;

public static class HeadingElements
{
    extension(ISceneElement parent)
    {
        /// The large title of a screen, optionally curved.
        public SceneObject BigTitle(string text, float size, TitleGradient? color = null, float arch = 0, bool isAtStart = false)
        {
            var title = parent.Child("BigTitle");
            var (colors, words, textStyle) = (color ?? TitleGradient.Gold, text.TranslateIfKey(), TextStyles.Title(size));
            var outlinedStyle = textStyle with { OutlineWidth = size * .11f };
            title.Child("Ink").Add(new ArchedLabel { Style = outlinedStyle, Text = words, Arch = arch, IsAtStart = isAtStart }).Fill();
            title.Child("Face").Add(new ArchedLabel
            {
                Style = textStyle with { Outline = colors.Edge, OutlineWidth = size * .03f, Drop = size * .035f },
                Text = words,
                Arch = arch,
                IsAtStart = isAtStart,
                GradientColors = [colors.Upper, colors.Middle, colors.Lower],
            }).Fill();
            return title;
        }

        /// The title of a page with a landscape. Toasts don't cover it.
        public SceneObject SceneTitle(string text)
        {
            var title = parent.BigTitle(text, size: 76).Top(530, 96, y: 84);
            title.Add(new PageTitleMarker());
            return title;
        }

        /// A heading, followed by a line to the edge of the page.
        public SceneObject SectionTitle(string text, float width)
        {
            var title = parent.Child("SectionTitle").Center(width, 50);
            var label = title.Text(text, TextStyles.Title(39)).Aligned(Align.Start).Fill();
            var taken = label.Preferred.X + 14;
            title.Paint(new SectionDivider()).Right(width - taken, 5);
            return title;
        }

        /// The background for the lower part of a page, with tabs on its upper edge.
        public (SpriteGraphic Sheet, Tabs Tabs) Sheet(params string[] tabs) => parent.Sheet(tabWidth: Math.Min(184, 620f / tabs.Length - 5), tabs);

        public (SpriteGraphic Sheet, Tabs Tabs) Sheet(float tabWidth, params string[] tabs)
        {
            var sheet = parent.Frame().BlockTouches();
            return (sheet, sheet.SheetTabs(tabWidth, tabs));
        }

        /// Darkens the upper part of a scene, so that titles are readable.
        public SpriteGraphic TopShade() => parent.Paint(new SceneTopFade()).DockTop(200).FromEdgeToEdge();

        /// Darkens the left side of a landscape, so that text is readable.
        public SpriteGraphic LeftShade() => parent.Paint(new SceneLeftFade()).FillWindow();

        /// Adds tabs on the upper edge of a frame.
        public Tabs SheetTabs(float width, string[] names)
        {
            const float gap = 5;
            var tabs = new Tabs();
            var tabContainer = parent.Child("SheetTabs").TopLeft(names.Length * (width + gap), 60, x: 36, y: -60);
            var x = 0f;
            foreach (var (index, own) in ChoiceControlElements.TabWidths(width, names, textSize: 27).Index())
            {
                tabContainer.AddSheetTab(tabs, index, names[index], own, x);
                x += own + gap;
            }
            return tabContainer.Add(tabs);
        }

        void AddSheetTab(Tabs tabs, int index, string name, float width, float x)
        {
            var (chosen, other) = (new SheetTab(IsChosen: true), new SheetTab(IsChosen: false));
            var tab = parent.Paint("Tongue", () => tabs.Chosen == index ? chosen : other);
            var label = tab.Text(name, TextStyles.OnTab(27, isChosen: false)).Fill(sides: 10, ends: 0).AutoSize(20);
            tab.Clickable().Clicked += () => tabs.Tap(index);
            tabs.Changed += _ => Show();
            Show();

            void Show()
            {
                var isChosen = tabs.Chosen == index;
                tab.TopLeft(width, isChosen ? 82 : 54, x, y: isChosen ? 0 : 6);
                label.Style = TextStyles.OnTab(27, isChosen);
            }
        }
    }

    /// Changes the text of a BigTitle.
    public static void ShowTitle(this SceneObject title, string text)
    {
        foreach (var layer in title.GetAll<ArchedLabel>(includeInactive: true)) layer.Text = text;
    }
}
