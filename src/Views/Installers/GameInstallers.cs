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

    /// Never changes, and takes long to find: the start asks for it on another thread.
    static readonly Lazy<SceneBuilderRegistry> blueprints = new(() => new(screens));

    public static void WarmUp() => _ = blueprints.Value;

    /// Those of all rooms of the house.
    public static InstallerSet Find() => new([typeof(Container).Assembly, typeof(Scene).Assembly, typeof(KingdomInstaller).Assembly, .. screens]);

    /// The services that live as long as the game.
    public static Container Open(Container project)
    {
        if (ProjectServicesLocator.Container != project) ProjectServicesLocator.Container = project;    // a game among several keeps to its stretch of code
        var installers = Find();
        project.BindInstance(installers);
        project.BindInstance(blueprints.Value);
        AssetLoader.Provide(blueprints.Value.Template);
        return installers.Open(project);
    }
}
