using Game.Campaign;
using Game.Players;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Arena;

/// Looks after both arenas from home: chests of ended cycles, what is owed to the server, and the time that is left.
public sealed class ArenaCycleMonitor(
    RuzOriMode arena, TowersArenaMode raids, ILocalPlayerProvider players, IProjectContextSignalBus signals, IUnlockConditionsManager unlocks)
    : SignalListenerService
{
    ArenaMode[] Arenas => [arena, raids];

    public override void Initialize()
    {
        foreach (var mode in Arenas) mode.ListenToCycleEnd(listening, signals, mode.FinalizerService.FinalizeCycle);
        listening.To<FeatureUnlockedSignal>(signals, _ => Refresh());
        players.RunWhenLocalPlayerReady(_ =>
        {
            foreach (var mode in Arenas) mode.FinalizerService.FinalizeCycle();
            Refresh();
        });
    }

    void Refresh()
    {
        foreach (var mode in Arenas.Where(mode => unlocks.IsUnlocked(mode.UnlockItem))) mode.Stats.UpdateStatsFromBackend().Forget();
    }
}
