using Backend;
using Backend.Store;
using Game.Installers;
using Game.StaticData;
using Infrastructure.Clocks;
using Infrastructure.Wiring;

namespace Server;

/// Creates the game's services for the server, without a player and without a window.
public static class HeadlessGameFactory
{
    /// Opens the server's world. Replaces the clock and the content for the whole program. With isClockRight, the system clock is used even if it is far from
    /// the time at which the world was last open.
    internal static World OpenWorld(BackendStore store, bool isClockRight)
    {
        GameClock.Replace(MonotonicClock.Of(store, isClockRight));
        DataLoader.Open(GameContentLoader.Load());
        return new(store, ProjectServicesLocator.Container = NewServices());
    }

    public static Container NewServices()
    {
        var container = new Container("Project");
        NullGameLoop.Bind(container);
        new InstallerSet(typeof(Container).Assembly, typeof(KingdomInstaller).Assembly).Install(container);
        return container;
    }
}
