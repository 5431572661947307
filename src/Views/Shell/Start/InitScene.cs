/*
 * Builds the start menu without deciding what it shows. Build passes BuildMenu to GameInitBehavior
 * as a template instead of calling it. BuildMenu creates the buttons with empty texts, because
 * StartupSignInMenu fills them in and switches them on or off.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.CloudSaves;
using Game.Kit;
using Game.Screens;
using Game.Shell.Loading;
using Game.Widgets.Audio;

namespace Game.Shell.Start;

/// The scene behind the loading screen. Only visible when the player must choose between a new game and an existing account, or between two saves.
public static class InitScene
{
    public const string Name = "InitScene";

    [SceneBuilder(Name)]
    public static GameInitBehavior Build(SceneObject root) => root.Add(new GameInitBehavior { menuTemplate = new(BuildMenu) });

    static StartupSignInMenu BuildMenu(SceneObject root)
    {
        var panel = root.Fill().OnCanvas(SortingLayer.UI).SplashPicture();
        root.TopInfo();
        root.Add(new ScreenMusic(AudioManager.MusicType.Kingdom) { PlaysOnce = true });
        var keys = root.Add(new BackButtonListener());
        var words = panel.Text("Loading.Connecting", TextStyles.Bright(31));
        // The label is only 8 wider than its words, since the dots are placed relative to its
        // right side and should follow closely.
        words.Bottom(words.Preferred.X + 8, 48, y: 170);
        var dots = words.Text("", TextStyles.Bright(31)).Aligned(Align.Start).Right(48, 48, x: 48);
        // The terms are a child of root, not of the panel: StartupSignInMenu deactivates
        // newGamePanel just before it shows them, which would hide them too.
        return root.Add(new StartupSignInMenu
        {
            loadingText = words.Object.Add(new LoadingTextVisuals { descriptionText = words, dotsText = dots, SecondsPerDot = .4f }),
            newGamePanel = panel,
            newGameButton = panel.ActionButton("", Palette.Yellow, textSize: 49).Bottom(480, 117, y: 152).PressedByEnter(),
            keys = keys,
            orText = panel.Text("", TextStyles.Bright(22) with { Color = Palette.Lilac }).Bottom(200, 36, y: 112),
            connectButtonView = panel.ConnectButton().Bottom(400, 69, y: 38),
            languageSelectorAndTosView = LanguageSelectorAndTos.Build(root.Child("Terms").Hidden()),
        });
    }
}
