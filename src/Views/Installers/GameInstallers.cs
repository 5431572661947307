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

    /// Finds the installers of all assemblies.
    public static InstallerSet Find() => new([typeof(Container).Assembly, typeof(Scene).Assembly, typeof(KingdomInstaller).Assembly, .. screens]);

    /// Creates the services that exist as long as the game.
    public static Container Open(Container project)
    {
        if (ProjectServicesLocator.Container != project) ProjectServicesLocator.Container = project;    // not if a test already uses this container
        var installers = Find();
        project.BindInstance(installers);
        project.BindInstance(blueprints);
        AssetLoader.Provide(blueprints.Template);
        return installers.Open(project);
    }
}
