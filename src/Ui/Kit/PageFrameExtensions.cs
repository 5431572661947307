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

/// What other things stand on.
public static class PageFrameExtensions
{
    const float HostFoot = 130, HostHeight = 420, PageEdge = 6;
    static readonly SKColor shade = new(0x1C, 0x0E, 0x30, 153);
    static readonly SKColor[] titleShades = [new(0xFF, 0xFF, 0xFF), new(0xFF, 0xF8, 0xE6), new(0xFF, 0xE3, 0xA8)];

    extension(ISceneElement at)
    {
        /// The ground of a whole page, its title, and the way back.
        public Button Page(string title)
        {
            at.Paint(new PageBackground()).Solid().FillWindow();
            at.PageTitle(title);
            return at.BackButton();
        }

        /// For a page without a scenery of its own. It fills the stage; in a wide window it is a column at the right, and somebody waits beside it:
        /// the one who is named, or whom the page calls its upper part's host.
        public VerticalSplitLayout PageBesideHost(Landscape land, string? host = null)
        {
            var (scene, page) = (at.Child("Scene").Hidden(), at.Child("Page"));
            scene.Paint(land).Solid().Fill().FromEdgeToEdge();
            scene.Paint(new PlainBackground(Tone.Ink)).Tall(2 * PageEdge).AtWindowEdge(isRight: true);
            if (host is not null) scene.Host(host);
            var parts =
                at.Object.Add(new VerticalSplitLayout
                {
                    Upper = scene,
                    UpperReach = float.MaxValue,
                    Lower = page,
                    Share = 1,
                    FreeBelowAside = 0,
                    ShareAside = 1
                });
            parts.Changed += scene.SetActive;
            return parts;
        }

        public void Host(string name) => at.Child("Host").Bottom(0, 0, y: HostFoot).Actor(name, HostHeight);

        /// The dark in which a landscape ends, behind the sheet below it. A wide stage shows it beside the sheet.
        public void GroundBelowScene() => at.Paint(new PlainBackground(ListBottomFade.Dark)).Solid().FillWindow();

        /// Beside the way back. Toasts leave it free.
        public Label PageTitle(string title)
        {
            var label = at.Text(title, TextStyles.Title(44)).Aligned(Align.Start).TopLeft(420, 69, x: 104, y: 19).AtWindowEdge();
            label.Object.Add(new PageTitleMarker());
            return label;
        }

        /// Lets the end of a list go down into the dark.
        public SpriteGraphic Fade() => at.Paint(new ListBottomFade()).FromEdgeToEdge();

        /// Violet around parchment, with a title on cloth over the upper edge. A click beside its buttons goes no further.
        public SpriteGraphic Dialog(string title, float width, float height)
        {
            var dialog = at.Frame().Solid().Center(width, height);
            dialog.Ribbon(title, textSize: 47).Top(width * .85f, 115, y: -48);
            return dialog.Pops();
        }

        /// Shows what lies below dark and out of focus, and keeps touches from it.
        public BlurredBackground Veil() => at.Child("Veil").Add(new BlurredBackground { Shade = shade }).Solid().FillWindow().AwaitsPop();

        public SpriteGraphic Frame() => at.Paint(new DialogFrame());

        /// Hangs over an edge, and keeps touches from what lies beyond that.
        public SpriteGraphic Ribbon(string title, float textSize) => at.Ribbon(title, textSize, Palette.Cloth);

        public SpriteGraphic Ribbon(string title, float textSize, Tone cloth)
        {
            var ribbon = at.Paint(new TitleRibbon(cloth)).Solid();
            var letters = new ArchedLabel { Style = TextStyles.OnRibbon(textSize), Text = title.TranslateIfKey(), Arch = 7, Shades = titleShades };
            ribbon.Child("Title").Add(letters).Fill(sides: 84, ends: 0).Move(y: 8);
            return ribbon;
        }

        /// A hollow in parchment, for lists and for what is at stake.
        public SpriteGraphic SunkField() => at.Paint(new InsetPanel());

        /// Holds tools over a scene.
        public SpriteGraphic DarkPanel() => at.Paint(new DarkPanel());
    }
}
