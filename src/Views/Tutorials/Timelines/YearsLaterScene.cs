using Engine;
using Engine.Animation;
using Engine.Audio;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Game.Art;
using Game.Art.Landscapes;
using Game.Kit;
using Game.Shell;
using Game.Sounds;
using Game.Widgets.Audio;
using SkiaSharp;

namespace Game.Tutorials.Timelines;

/// The cutscene after the intro battle: the fire disappears, and the sun rises over the castle's ruins.
public static class YearsLaterScene
{
    public const string Name = IGameSceneManager.INTRO_STAGE_YEARS_LATER_SCENE;

    static readonly SKPaint night = new() { Color = RgbColor.Ink };

    /// The width of the landscape in this cutscene. That of the widest window, since it is rendered once and must not depend on the zoom.
    const float Widest = 720 * Stage.MaxWindowAspect / Stage.MaxAspect;

    /// The distance by which the landscape of the cutscene after the intro battle is lowered in wide windows, so that less of the dark ground is visible.
    const float Lowered = 190;

    const float Length = 10, FireGone = 3.6f, WordsThere = 4.6f, DarkBegins = 9;

    [SceneBuilder(Name)]
    public static TimelineManager Build(SceneObject root)
    {
        var picture = root.Viewport().FillWindow().Child("Picture").Fill();
        var column = picture.Child("Land").ScaleToWidth(720, 1600).Bottom(720, 1600);
        column.Paint(new LandscapePicture("dawn-ruins") { Zoom = 1 }).BlockTouches().Center(Widest, 1600);
        root.Add(new WideWindowObserver { Changed = isWide => column.Position = new(0, isWide ? -Lowered : 0) });
        var fire = root.FireWall();
        var words = root.Child("Words").Fill();
        words.BigTitle("Cutscene.YearsLater", size: 76).Center(680, 130, y: 330);
        var dark = root.Child("Dark").Add(new SpriteGraphic((canvas, size) => canvas.DrawRect(0, 0, size.X, size.Y, night))).FillWindow();
        var hint = root.Text("Cutscene.Skip", TextStyles.Bright(24)).Bottom(640, 40, y: 36);
        var area = root.Child("Skip").Add(new TouchArea()).FillWindow().Touchable();

        var (wordsLight, darkness) = (words.Add(new Group()), dark.Object.Add(new Group()));
        var roar = root.Add(new AudioSource { Clip = Effects.Fire });
        var director = root.Add(new Animator { IsUnscaled = true }).State("Story", new Clip(Length)
            .Track(share => fire.Position = new(0, -share * (root.Size.Y + FireWallElements.OverflowHeight)), (0, 0), (.8f, 0), (FireGone, 1))
            .Track(zoom => picture.Scale = new(zoom), (0, 1.14f), (Length, 1))
            .Track(alpha => wordsLight.Alpha = alpha, (0, 0), (FireGone, 0), (WordsThere, 1))
            .Track(alpha => darkness.Alpha = alpha, (0, 0), (DarkBegins, 0), (Length, 1))
            .Call(.1f, () => roar.CheckAndPlaySFX()));

        var timeline = new TimelineManager { cutsceneName = Name, director = director, bgmRef = new(nameof(MusicTracks.Story)) };
        root.Add(new DoubleTapListener { area = area }).OnDoubleTapEvent += () =>
        {
            hint.Object.SetActive(false);
            timeline.SkipRequested();
        };
        return root.Add(timeline);
    }
}
