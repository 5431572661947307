using Engine;
using Engine.Platform;
using Game;
using Game.Installers;
using Game.Shell.Navigation;
using Infrastructure.Wiring;

namespace Tests;

/// The whole game with its services, without a window.
sealed class PlayedGame
{
    readonly ISceneNavigationService navigation;

    public PlayedGame(float aspect = .45f)
    {
        Host = new(aspect);
        GameInstallers.Open(Host.Services);
        ProjectServicesLocator.Replace(Host.Services);             // other tests play beside this one
        Screens = Host.Services.Get<Screens>();
        navigation = Host.Services.Get<ISceneNavigationService>();
    }

    public Headless Host { get; }
    public Screens Screens { get; }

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
}
