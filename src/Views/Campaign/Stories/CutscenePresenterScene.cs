using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Kit;
using Game.Shell;
using Game.Widgets.Audio;

namespace Game.Campaign.Stories;

public static class CutscenePresenterScene
{
    public const string Name = IGameSceneManager.CUTSCENE_SCENE;

    [Scene(Name)]
    public static CutscenePresenterView Build(SceneObject root)
    {
        root.Fill().Add(new ScreenMusic(AudioManager.MusicType.Cutscene));
        var picture = root.Viewport().Fill().Child("Picture").Center(StoryBackdrop.Size.X, StoryBackdrop.Size.Y, y: 70);
        picture.Scale = new(1.09f);
        var background = picture.Child("Backdrop").Add(new Painting()).Fill();
        var figures = picture.Child("Figures").Fill();
        var box = root.Frame().Bottom(672, 220, y: 36).Pops();
        box.Icon("arrow", 34).BottomRight(x: -78, y: 34).Mirrored().Swings(new(8, 0), seconds: .9f);

        return root.Add(new CutscenePresenterView
        {
            background = background,
            figures = figures,
            textBox = box.Object,
            text = box.Text("", Letters.Body(29)).Wrapped().AutoSize(22).Fill(sides: 56, ends: 28),
            titleText = root.Text("", Letters.Title(64)).Wrapped().AutoSize(40).Center(660, 260, y: 380),
            nextButtonText = root.Text("Cutscene.General.TapToStart", Letters.Bright(32)).Bottom(640, 50, y: 90).Pulses(least: .96f, most: 1.04f, pause: 0),
            nextButton = root.Child("NextPage").Add(new TouchArea()).Fill().Touchable(),
        });
    }
}
