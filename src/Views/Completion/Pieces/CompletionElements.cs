using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Engine.Particles;
using Game.Art;
using Game.Art.Magic;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Rewards.Looks;

namespace Game.Completion.Pieces;

/// Creates the parts of the screen that shows the result of a battle and received rewards.
static class CompletionElements
{
    static readonly (float Size, float X, float Y, float Angle)[] starPlaces = [(134, -165, -28, 14), (176, 0, 10, 0), (134, 165, -28, -14)];

    static readonly ParticleEmitterConfig confetti = new()
    {
        Burst = 14,
        Width = 700,
        Life = new(1.8f, 3),
        Speed = new(150, 520),
        Direction = new(125, 55),
        Gravity = 520,
        Angle = new(0, 360),
        Spin = new(-400, 400),
        Size = new(.7f, 1.3f),
        Opacity = new((0, 1), (.8f, 1), (1, 0)),
    };

    extension(ISceneElement parent)
    {
        public ScaledPageLayout Poster() => parent.Child("Poster").Center(Pieces.ScaledPageLayout.Width, Pieces.ScaledPageLayout.Height)
            .Add(new ScaledPageLayout());

        /// Confetti that is emitted whenever the object appears.
        public SceneObject Confetti()
        {
            var burst = parent.Child("Confetti");
            foreach (var rgbColor in (RgbColor[])[Palette.Yellow, Palette.Green, Palette.Red, 0x6FD6FF])
                burst.Child("Paper").Add(new Emitter(confetti) { Picture = new EffectPicture("confetti", rgbColor), PictureSize = new(22), IsUnscaled = true });
            return burst;
        }

        /// Creates the heading of a result screen, with stars, title and details.
        public CompletionScreenTitleAreaView TitleArea()
        {
            var root = parent.Child("TitleArea").Top(720, 470);
            var sky = root.Child("Stars").Add(new TouchArea()).Top(480, 190);
            foreach (var (size, x, y, _) in starPlaces) sky.Paint(new Glow(0xFFF6B8, .9f)).Center(size * 1.9f, size * 1.9f, x, y);
            var lines = root.Child("Lines").Add(new Row { Spacing = 12, FitsContent = true }).Top(0, 44, y: 424);
            return root.Add(new CompletionScreenTitleAreaView
            {
                title = root.Child("Title").Top(660, 200, y: 180),
                subtitle = root.Text("", TextStyles.Bright(27)).AutoSize(18).Top(660, 40, y: 378),
                infoButton = sky.Touchable().WithClickSound(),
                stars = [.. starPlaces.Select(place => Star(sky, place.Size, place.X, place.Y, place.Angle))],
                performanceLines = lines.Shrinks(margin: 20).Object,
            });
        }

        /// Creates a framed area for rewards. Its height depends on the content, up to this number of rows. With a page, the area becomes wider if the page
        /// has more space at its sides.
        public CompletionScreenRewardAreaView RewardArea(float rows, ScaledPageLayout? page = null)
        {
            var frame = parent.Frame().Top(668, 394);
            var panel = frame.RewardsPanel(cellSize: 136, spacing: 16, kind: RewardCellDesign.ContentBased);
            panel.FullHeight(636, top: 50, bottom: 16);
            // clicks must reach the background, which can close the view
            frame.Ribbon("General.Rewards", textSize: 39).Top(400, 97, y: -40).IsTouchTarget = false;
            return frame.Object.Add(new CompletionScreenRewardAreaView { RewardsPanel = panel, mostHeight = 80 + rows * 158, Page = page });
        }

        /// Creates a row of rewards without a frame.
        public CompletionScreenRewardAreaView RewardStrip()
        {
            var panel = parent.RewardsPanel(cellSize: 88, isSideways: true, kind: RewardCellDesign.ContentBased).Top(680, 124);
            return panel.Object.Add(new CompletionScreenRewardAreaView { RewardsPanel = panel });
        }

        public ActionButton CollectButton()
        {
            var button = parent.ActionButton("General.Collect", Palette.Yellow, textSize: 50).Bottom(450, 120, y: 56).Pops().PressedByEnter();
            button.Object.Name = "CollectButton";
            return button;
        }
    }

    /// Creates an empty star with an earned one above it, which is initially hidden.
    static SpriteGraphic Star(ISceneElement sky, float size, float x, float y, float angle)
    {
        var place = sky.Paint(new IconPicture("star", IsSpent: true, Opacity: .6f)).Center(size, size, x, y).Rotated(angle);
        var star = place.Icon("star", size).Hidden();
        star.Object.Add(new Animator { IsUnscaled = true }).State("Entry", new Clip(.3f)
            .Track(scale => star.Object.Scale = new(scale), (0, 2.2f), (CompletionScreenTitleAreaView.StarSeconds, .94f), (.2f, 1.04f), (.3f, 1))
            .Track(turn => star.Object.Rotation = turn, (.1f, 0), (.15f, 5), (.22f, -3), (.3f, 0)));
        return star;
    }
}
