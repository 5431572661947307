using Game.Campaign;
using Game.Players;
using Game.TowersArena;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Arena;

/// Looks after both arenas while nobody has them open: chests of ended cycles, and what is owed to the server.
public sealed class ArenaCycles(
    RuzOriMode arena, TowersArenaMode raids, ILocalPlayerProvider players, IProjectContextSignalBus signals, IUnlockConditionsManager unlocks) : IInitializable, IDisposable
{
    readonly Listening listening = new();

    public void Initialize()
    {
        foreach (var mode in (ArenaMode[])[arena, raids])
        {
            mode.ListenToCycleEnd(listening, signals, mode.FinalizerService.FinalizeCycle);
            players.RunWhenLocalPlayerReady(_ => mode.FinalizerService.FinalizeCycle());
        }
    }

    /// At home, and whenever the arenas are shown.
    public void Refresh()
    {
        foreach (var mode in (ArenaMode[])[arena, raids])
            if (unlocks.IsUnlocked(mode.UnlockItem)) mode.Stats.UpdateStatsFromBackend().Forget();
    }

    public void Dispose() => listening.Dispose();
}
