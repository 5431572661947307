using Backend;
using Backend.Store;
using Game.Installers;
using Game.StaticData;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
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
        var game = ProjectServicesLocator.Container = NewServices();
        _ = game.Get<IDefenseBattles>();                          // it takes a second to make, and nobody should wait for it
        return new(store, game);
    }

    public static Container NewServices()
    {
        var game = new Container("Project");
        StillFrames.Bind(game);
        new InstallerSet(typeof(Container).Assembly, typeof(KingdomInstaller).Assembly).Install(game);
        return game;
    }
}
