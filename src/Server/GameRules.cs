using Backend;
using Backend.Store;
using Game.Installers;
using Game.StaticData;
using Infrastructure.Clocks;
using Infrastructure.Wiring;

namespace Server;

/// What the world asks of the game, without a player and without a window.
public static class GameRules
{
    /// For the whole program: the clock and the content that the rules find are those of this world.
    internal static World OpenWorld(BackendStore store)
    {
        GameClock.Replace(new SteadyClock(DateTimeOffset.FromUnixTimeMilliseconds(World.LastSeen(store)).UtcDateTime));
        DataLoader.Open(GameContent.Load());
        return new(store, ProjectServicesLocator.Container = NewServices());
    }

    public static Container NewServices()
    {
        var game = new Container("Project");
        StillFrames.Bind(game);
        new InstallerSet(typeof(Container).Assembly, typeof(KingdomInstaller).Assembly).Install(game);
        return game;
    }
}
