using Engine;
using Game.News;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Shell.Navigation;
using Xunit;

namespace Tests.Screens;

/// A scene with sample data. Scenes without a payload only need their name.
public sealed record Sample(string Scene, Func<PlayedGame, object>? Payload = null)
{
    const int MostPopups = 20;

    /// The name of its picture, if there are several samples of a scene.
    public string Name { get; init; } = Scene;

    /// Opens the screen below the sample.
    public Action<PlayedGame>? Below { get; init; }

    /// Opens the sample by a signal, a controller or a dialog without a scene, instead of loading its scene with the payload.
    public Action<PlayedGame>? Opening { get; init; }

    /// Closes a sample that isn't on the stack of screens.
    public Action<PlayedGame>? Closing { get; init; }

    /// Called once the sample is open, for example to tap another tab.
    public Action<PlayedGame>? Then { get; init; }

    public override string ToString() => Name;

    internal void Open(PlayedGame game)
    {
        if (IsMain(game)) OpenKingdom(game);
        Leave(game);                                              // it may have been preloaded in another language or size
        Show(game);
        game.Host.Run(seconds: .3);
        Then?.Invoke(game);
    }

    internal void Show(PlayedGame game)
    {
        Below?.Invoke(game);
        Appear(game);
    }

    /// The scene can already be loaded.
    internal void Appear(PlayedGame game) => (Opening ?? Present)(game);

    /// Keeps the scene loaded.
    internal void Close(PlayedGame game)
    {
        game.Stack.CloseAllScreens();
        Closing?.Invoke(game);
    }

    /// Returns to the kingdom, which stays loaded.
    internal void Leave(PlayedGame game)
    {
        game.Kingdom.Get<PopupCoordinator>().SuppressNextPopup();         // an offer would cover the next sample
        Close(game);
        if (!IsMain(game)) Unload(game);
    }

    /// Waits until the loading screen has faded, and closes all popups.
    internal static void OpenKingdom(PlayedGame game)
    {
        game.ReopenKingdom();
        game.Host.Run(seconds: 1);
        var popups = 0;
        do
        {
            Assert.True(popups++ < MostPopups, "Popups keep coming in the kingdom.");
            game.Stack.CloseAllScreens();
            game.Host.Run(seconds: 1);
            game.Until(() => !game.Stack.IsScreenAboutToShow, "see what is on its way");
        }
        while (game.Stack.TopScreen is not null);
    }

    internal bool IsMain(PlayedGame game) => Scene == Navigation(game).GetMainSceneName();
    void Unload(PlayedGame game) => game.Open(() => Navigation(game).UnloadScene(Scene));

    void Present(PlayedGame game)
    {
        if (IsMain(game)) return;
        if (Find(game) is null) game.Host.Run(() => Navigation(game).LoadScene(new(Scene, LoadMode.AdditiveChild)));
        if (Find(game) is not { } screen) return;
        Assert.False(screen.Object.ActiveSelf, $"{Scene} shows itself before it is opened: does its view call base.OnCreate?");
        Fill(screen, Payload?.Invoke(game) ?? new VoidPayload());
        game.Stack.PresentScreen(screen);
    }

    PresentableScreen? Find(PlayedGame game)
        => game.Host.Services.Get<Scenes>().Find(Scene)?.Root.GetAll<PresentableScreen>(includeInactive: true).FirstOrDefault(screen => screen.Name == Scene);

    static ISceneNavigationService Navigation(PlayedGame game) => game.Kingdom.Get<ISceneNavigationService>();

    static void Fill(PresentableScreen screen, object payload)
    {
        var view = Array.Find(screen.GetType().GetInterfaces(), type => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IUIControllerView<>));
        if (view is null) return;
        var needed = view.GetGenericArguments()[0];
        Assert.True(needed.IsInstanceOfType(payload), $"{screen.Name} needs a sample of {needed.Name}, in a class of SceneTests in its feature's folder.");
        view.GetMethod(nameof(IUIControllerView<>.UpdatePayload))!.Invoke(screen, [payload]);
    }
}

static class SampleOpening
{
    /// Opens any scene, without its controller.
    public static void Open(this PlayedGame game, string scene, object? payload = null) => new Sample(scene, payload is null ? null : _ => payload).Open(game);
}
