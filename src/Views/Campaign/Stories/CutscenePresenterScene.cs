/*
 * Builds the cutscene screen: a slowly drifting picture with figures, a band of text, a title and
 * a button that covers the window. Build creates the elements without content and hands them to
 * CutscenePresenterView, whose ShowStep fills them and switches them on and off for each step.
 */
using Engine;
using Engine.Audio;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Shell;
using Game.Sounds;
using Game.Widgets.Audio;

namespace Game.Campaign.Stories;

public static class CutscenePresenterScene
{
    public const string Name = IGameSceneManager.CUTSCENE_SCENE;

    /// The scale of a cutscene's picture, which is larger than the screen, and the distances by which it and its foreground move slowly.
    const float Zoom = 1.09f, Drift = 36, NearDrift = 10, DriftSeconds = 30;

    [SceneBuilder(Name)]
    public static CutscenePresenterView Build(SceneObject root)
    {
        root.Add(new ScreenMusic(AudioManager.MusicType.Cutscene));
        root.Paint(new PageBackground()).BlockTouches().FillWindow();
        // The picture starts 18 to the right and swings by -36, so it ends 18 to the left and the
        // drift is even around the middle.
        var picture = root.Viewport().FillWindow().Child("Picture")
            .Center(StoryBackdrop.Size.X, StoryBackdrop.Size.Y, x: Drift / 2, y: 70).Swings(new(-Drift, 0), DriftSeconds);
        picture.Scale = new(Zoom);
        var background = picture.Child("Backdrop").Add(new SpriteGraphic()).Fill();
        // The order matters: the view gives the first picture Side -1 and the second Side 1, so
        // the left one must come first. Each is moved by the backdrop's full width of 840 and so
        // adjoins the main picture.
        SpriteGraphic[] sides = [.. new[] { -1, 1 }.Select(side => picture.Child("Side").Add(new SpriteGraphic()).Fill().Move(side * StoryBackdrop.Size.X))];
        // As a child of the picture, the figures follow its drift and add up to 10 of their own,
        // which makes them seem nearer than the landscape.
        var figures = picture.Child("Figures").Fill().Move(x: NearDrift / 2).Swings(new(-NearDrift, 0), DriftSeconds);
        var gradient = root.Fade().DockBottom(430).FromEdgeToEdge();
        var words = gradient.Child("Words").Bottom(720, 190, y: 44).SlidesIn(distance: 20);
        words.Icon("arrow", 34).BottomRight(x: -68, y: -4).Mirrored().Swings(new(8, 0), seconds: .9f);

        var next = root.Child("NextPage").Add(new TouchArea()).FillWindow().Touchable().PressedByEnter();
        next.Object.Add(new ClickSound(Effects.CardFlies));
        return root.Add(new CutscenePresenterView
        {
            background = background,
            sides = sides,
            figures = figures,
            bottomGradient = gradient.Hidden().Object,
            text = words.Text("", TextStyles.Bright(33)).Wrapped().AutoSize(24).Fill(sides: 44, ends: 16),
            titleText = root.Text("", TextStyles.Title(64)).Wrapped().AutoSize(40).Center(660, 260, y: 380),
            nextButtonText = root.Text("Cutscene.General.TapToStart", TextStyles.Bright(32))
                .Bottom(640, 50, y: 90).Pulses(least: .96f, most: 1.04f, pause: 0).Hidden(),
            nextButton = next,
            contentLoader = root.Child("Loading").Fill().Add(new CutsceneContentLoader()),
        });
    }
}
