using System.Reflection;
using Engine;
using Engine.Building;
using Infrastructure.Wiring;

namespace Game.Installers;

public static class GameInstallers
{
    /// Those of all rooms of the house.
    public static InstallerSet Find() => new(typeof(Container).Assembly, typeof(Scene).Assembly, typeof(KingdomInstaller).Assembly, Screens);

    static Assembly Screens => typeof(GameInstallers).Assembly;

    /// The services that live as long as the game.
    public static Container Open(Container project)
    {
        ProjectServicesLocator.Container = project;
        var installers = Find();
        project.BindInstance(installers);
        project.BindInstance(new Blueprints(Screens));
        return installers.Open(project);
    }
}
