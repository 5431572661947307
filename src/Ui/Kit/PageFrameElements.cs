using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Art.Landscapes;
using Game.Kit.Surfaces;
using Infrastructure.Localization;
using SkiaSharp;

namespace Game.Kit;

/// Creates the backgrounds and frames of pages and dialogs.
public static class PageFrameElements
{
    const float HostFoot = 130, HostHeight = 420, PageEdge = 6;
    static readonly SKColor shade = new(0x1C, 0x0E, 0x30, 153);
    static readonly SKColor[] titleShades = [new(0xFF, 0xFF, 0xFF), new(0xFF, 0xF8, 0xE6), new(0xFF, 0xE3, 0xA8)];

    extension(ISceneElement parent)
    {
        /// Adds the background of a page, its title and the back button, which is returned.
        public Button Page(string title)
        {
            parent.Paint(new PageBackground()).BlockTouches().FillWindow();
            parent.PageTitle(title);
            return parent.BackButton();
        }

        /// The layout for pages that show a landscape only in wide windows. There the page is a column on the right, and the character named `host` stands in
        /// the landscape beside it. Without `host`, the page adds a character to the layout's upper part itself.
        public VerticalSplitLayout PageBesideHost(LandscapePicture land, string? host = null)
        {
            var (scene, page) = (parent.Child("Scene").Hidden(), parent.Child("Page"));
            scene.Paint(land).BlockTouches().Fill().FromEdgeToEdge();
            scene.Paint(new PlainBackground(RgbColor.Ink)).FullHeight(2 * PageEdge).AtWindowEdge(isRight: true);
            if (host is not null) scene.Host(host);
            var parts = parent.Object.Add(new VerticalSplitLayout
            {
                Upper = scene,
                UpperReach = float.MaxValue,
                Lower = page,
                Share = 1,
                SideBySideBottomShare = 0,
                SideBySideHeightShare = 1
            });
            parts.Changed += scene.SetActive;
            return parts;
        }

        public void Host(string name) => parent.Child("Host").Bottom(0, 0, y: HostFoot).Actor(name, HostHeight);

        /// A dark background that continues a landscape, behind the panel below it. Visible beside the panel in wide windows.
        public void BackgroundBelowScene() => parent.Paint(new PlainBackground(ListBottomFade.Dark)).BlockTouches().FillWindow();

        /// The title beside the back button. Toasts don't cover it.
        public Label PageTitle(string title)
        {
            var label = parent.Text(title, TextStyles.Title(44)).Aligned(Align.Start).TopLeft(420, 69, x: 104, y: 19).AtWindowEdge();
            label.Object.Add(new PageTitleMarker());
            return label;
        }

        /// Fades out the lower end of a list.
        public SpriteGraphic Fade() => parent.Paint(new ListBottomFade()).FromEdgeToEdge();

        /// A dialog with a title at its upper edge. Clicks beside its buttons don't reach the objects behind it.
        public SpriteGraphic Dialog(string title, float width, float height) => parent.Dialog(title, width, height, out _);

        public SpriteGraphic Dialog(string title, float width, float height, out ArchedLabel label)
        {
            var dialog = parent.Frame().BlockTouches().Center(width, height);
            dialog.Ribbon(title, textSize: 47, out label).Top(width * .85f, 115, y: -48);
            return dialog.Pops();
        }

        /// Darkens and blurs everything behind it, and blocks its clicks.
        public BlurredBackground BlurBehind() => parent.Child("Veil").Add(new BlurredBackground { Shade = shade }).BlockTouches().FillWindow().AwaitsPop();

        public SpriteGraphic Frame() => parent.Paint(new DialogFrame());

        /// A title that overlaps the upper edge of a frame. Blocks clicks on objects behind it.
        public SpriteGraphic Ribbon(string title, float textSize) => parent.Ribbon(title, textSize, out _);

        public SpriteGraphic Ribbon(string title, float textSize, out ArchedLabel label)
        {
            var ribbon = parent.Paint(new TitleRibbon(Palette.Cloth)).BlockTouches();
            label = new() { Style = TextStyles.OnRibbon(textSize), Text = title.TranslateIfKey(), Arch = 7, GradientColors = titleShades };
            ribbon.Child("Title").Add(label).Fill(sides: 84, ends: 0).Move(y: 8);
            return ribbon;
        }

        /// A recessed area, for lists and for the contents of a dialog.
        public SpriteGraphic SunkField() => parent.Paint(new InsetPanel());

        /// A dark panel for controls over a scene.
        public SpriteGraphic DarkPanel() => parent.Paint(new DarkPanel());
    }
}
