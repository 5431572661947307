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
    /// Opens the server's world. Replaces the clock and the content for the whole program.
    internal static World OpenWorld(BackendStore store, bool isClockRight)
    {
        var lastSeen = World.LastSeen(store);
        GameClock.Replace(new MonotonicClock(GameClock.Current,
            lastSeen == 0 ? null : DateTimeOffset.FromUnixTimeMilliseconds(lastSeen).UtcDateTime, isClockRight));
        DataLoader.Open(GameContentLoader.Load());
        var game = ProjectServicesLocator.Container = NewServices();
        return new(store, game);
    }

    public static Container NewServices()
    {
        var game = new Container("Project");
        NullGameLoop.Bind(game);
        new InstallerSet(typeof(Container).Assembly, typeof(KingdomInstaller).Assembly).Install(game);
        return game;
    }
}
