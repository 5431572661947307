using Engine;
using Engine.Drawing;
using Engine.Platform;
using Game.Installers;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Shell;
using Game.Shell.Navigation;
using Infrastructure.Wiring;

namespace Tests;

/// The whole game with its services, without a window.
public sealed class PlayedGame
{
    readonly ISceneNavigationService navigation;

    public PlayedGame() : this(Stage.Narrowest, _ => { }) { }

    internal PlayedGame(float aspect, Action<Container> bindings)
    {
        Host = new(aspect);
        bindings(Host.Services);
        Host.Run(() => Task.FromResult(GameInstallers.Open(Host.Services)));    // in a frame, or saves would go on on the test runner's threads
        ProjectServicesLocator.Replace(Host.Services);             // other tests play beside this one
        navigation = Host.Services.Get<ISceneNavigationService>();
        Stack = Host.Services.Get<IScreensStackManager>();
    }

    public Headless Host { get; }
    public IScreensStackManager Stack { get; }

    /// The services of the kingdom, which opens when it is first asked for.
    public Container Kingdom { get => field ??= OpenKingdom(); private set; }

    /// In another language or size.
    public void ReopenKingdom() => Kingdom = OpenKingdom();

    public void Show<TPayload>(TPayload payload) => Open(() => Kingdom.Get<IUIController<TPayload>>().Show(payload));

    public void Open(Func<Task> screen)
    {
        Host.Run(screen);
        Host.Run(seconds: .1);
    }

    public void Click(float x, float y)
    {
        Host.Click(x, y);
        do Host.Run(seconds: .05); while (navigation.IsLoadingInProgress());
    }

    public T? Shown<T>() where T : Component => Host.Scene.Root.GetAll<T>(includeInactive: false).SingleOrDefault();

    public void SavePicture(string name)
    {
        Host.Run(seconds: .3);
        using var picture = Host.Picture(pixelsPerUnit: 1.5f);
        Picture.Save(picture, name);
    }

    Container OpenKingdom() => Host.Run(() => Host.Services.Get<IGameSceneManager>().LoadKingdomScene(forceReloadScene: true))!;
}
