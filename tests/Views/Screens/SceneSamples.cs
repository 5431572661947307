/*
 * Opens a scene by its name and fills its screen with sample data, so that a test needs no
 * knowledge of the scene. Open loads the scene, finds the screen of the same name, lets Fill
 * choose a payload by type and puts the screen on the stack. Leave closes the screens and unloads
 * the scene.
 */
using Engine;
using Engine.Building;
using Game;
using Game.Campaign;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Tooltips;
using Game.Shell.Navigation;
using Game.Shop;
using Xunit;

namespace Tests.Screens;

/// Opens any registered scene, with something to show in it.
static class SceneSamples
{
    /// Found by their types. A scene whose screen needs another one has a line here.
    static readonly object[] payloads =
    [
        new CampaignPayload(Episode.All[Samples.Episode], Samples.Stars, Hero: "redtide"),
        new ShopPayload(Samples.Featured, Samples.Shop),
        new StageInfoPayload(Samples.Stages, Place: 1),
        new InfoTooltipPayload(TooltipOwner(), new() { Title = "Stunned", Description = "Misses the next turn." }),
        new VoidPayload(),
        Samples.Heroes,
    ];

    /// All but those that lead on by themselves.
    public static IEnumerable<string> Names => new Blueprints(typeof(PresentableScreen).Assembly, typeof(Samples).Assembly).Names.Where(name => name is not ("InitScene" or "BattleScene" or "BattlePreviewScene" or "BridgeScene")).Order();

    public static void Open(this PlayedGame game, string scene)
    {
        var navigation = game.Kingdom.Get<ISceneNavigationService>();
        game.Open(() => navigation.LoadScene(new(scene, LoadMode.AdditiveChild)));
        // Inactive objects are included because the screen must still be hidden here. A scene
        // without such a screen stays loaded, and nothing is presented.
        if (game.Host.Scene.Root.GetAll<PresentableScreen>(includeInactive: true).FirstOrDefault(screen => screen.Name == scene) is not { } screen) return;
        Assert.False(screen.Object.ActiveSelf, $"{scene} shows itself before it is opened: does its view call base.OnCreate?");
        // Before PresentScreen, so that the view already has its data when it appears.
        Fill(screen);
        game.Stack.PresentScreen(screen);
        game.Host.Run(seconds: .3);
    }

    /// Back to the kingdom, which stays.
    public static void Leave(this PlayedGame game, string scene)
    {
        var navigation = game.Kingdom.Get<ISceneNavigationService>();
        game.Stack.CloseAllScreens();
        // The main scene is the kingdom itself, so it is only cleared of screens.
        if (scene != navigation.GetMainSceneName()) game.Open(() => navigation.UnloadScene(scene));
    }

    /// <summary>
    /// Called once, when the payloads are created, so the tooltip samples share this owner. It
    /// belongs to a stage of its own, not to that of a game.
    /// </summary>
    static SceneObject TooltipOwner() => new SceneObject("Stage").Center(720, 1280).Child("Owner").Center(80, 80);

    static void Fill(PresentableScreen screen)
    {
        var view = screen.GetType().GetInterfaces().FirstOrDefault(type => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IUIControllerView<>));
        if (view is null) return;
        // The first entry that fits wins, and a derived type fits too, so the order matters if two
        // entries suit one view.
        var payload = Array.Find(payloads, view.GetGenericArguments()[0].IsInstanceOfType);
        Assert.True(payload is not null, $"{screen.Name} needs a sample of {view.GetGenericArguments()[0].Name}.");
        // The payload type is known only at run time, hence the reflection. An exception in the
        // view arrives wrapped in a TargetInvocationException.
        view.GetMethod(nameof(IUIControllerView<>.UpdatePayload))!.Invoke(screen, [payload]);
    }
}
