using Engine;
using Game.News;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Shell.Navigation;
using Xunit;

namespace Tests.Screens;

/// A scene with something to show in it. One that needs no payload is only named.
public sealed record Sample(string Scene, Func<PlayedGame, object>? Payload = null)
{
    const int MostPopups = 20;

    /// Of its picture; for several samples of one scene.
    public string Name { get; init; } = Scene;

    /// What the player has opened before, and sees below it.
    public Action<PlayedGame>? Below { get; init; }

    /// In place of loading the scene and handing it the payload: a signal, a controller, a dialog that has no scene.
    public Action<PlayedGame>? Opening { get; init; }

    /// The way out of what isn't on the stack of screens.
    public Action<PlayedGame>? Closing { get; init; }

    /// Once it is open, such as a tap on another tab.
    public Action<PlayedGame>? Then { get; init; }

    public override string ToString() => Name;

    internal void Open(PlayedGame game)
    {
        if (IsMain(game)) OpenKingdom(game);
        Leave(game);                                              // it may have been loaded ahead, in another language or size
        Show(game);
        game.Host.Run(seconds: .3);
        Then?.Invoke(game);
    }

    internal void Show(PlayedGame game)
    {
        Below?.Invoke(game);
        Appear(game);
    }

    /// Its scene may be there already.
    internal void Appear(PlayedGame game) => (Opening ?? Present)(game);

    /// Its scene stays for the next time.
    internal void Close(PlayedGame game)
    {
        game.Stack.CloseAllScreens();
        Closing?.Invoke(game);
    }

    /// Back to the kingdom, which stays.
    internal void Leave(PlayedGame game)
    {
        game.Kingdom.Get<PopupCoordinator>().SuppressNextPopup();         // an offer would lie over the next sample
        Close(game);
        if (!IsMain(game)) Unload(game);
    }

    /// Until the loading screen has faded, and the popups that waited for the player have come and gone.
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
    /// Any scene, without its controller.
    public static void Open(this PlayedGame game, string scene, object? payload = null) => new Sample(scene, payload is null ? null : _ => payload).Open(game);
}
