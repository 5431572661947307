using Backend;
using Backend.Store;
using Game.Installers;
using Game.StaticData;
using Infrastructure.Clocks;
using Infrastructure.Wiring;

namespace Server;

/// What the world asks of the game, without a player and without a window.
static class GameRules
{
    public static World OpenWorld(BackendStore store)
    {
        var clock = new SteadyClock(DateTimeOffset.FromUnixTimeMilliseconds(World.LastSeen(store)).UtcDateTime);
        GameClock.Replace(clock);
        DataLoader.Open(GameContent.Load());
        var game = new Container("Project");
        ProjectServicesLocator.Container = game;
        new InstallerSet(typeof(Container).Assembly, typeof(KingdomInstaller).Assembly).Install(game);
        return new(store, game);
    }
}
