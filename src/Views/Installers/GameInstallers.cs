using System.Reflection;
using Engine;
using Engine.Building;
using Game.Screens;
using Infrastructure.Assets;
using Infrastructure.Wiring;

namespace Game.Installers;

public static class GameInstallers
{
    static readonly Assembly[] screens = [typeof(PresentableScreen).Assembly, typeof(GameInstallers).Assembly];

    static readonly SceneBuilderRegistry blueprints = new(screens);

    /// Finds the installers, the classes that register services, in all assemblies of the game.
    public static InstallerSet Find() => new([typeof(Container).Assembly, typeof(Scene).Assembly, typeof(KingdomInstaller).Assembly, .. screens]);

    /// Adds the services that all scenes share to the project's container, starts them and returns the container. They exist until the game is closed.
    public static Container Open(Container projectContainer)
    {
        // not if a test already uses this container
        if (ProjectServicesLocator.Container != projectContainer) ProjectServicesLocator.Container = projectContainer;
        var installers = Find();
        projectContainer.BindInstance(installers);
        projectContainer.BindInstance(blueprints);
        AssetLoader.Provide(blueprints.Template);
        return installers.Open(projectContainer);
    }
}
