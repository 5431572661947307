using Game.Campaign;
using Game.Players;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Arena;

/// Updates both arenas while the player is on the home screen: the chests from weekly cycles that have ended, battles that weren't reported to the server
/// yet, and the remaining time.
public sealed class ArenaCycleMonitor(
    MainArenaMode arena, TowersArenaMode raids, ILocalPlayerProvider players, IProjectContextSignalBus signals, IUnlockConditionsManager unlocks)
    : SignalListenerBase
{
    ArenaRules[] Arenas => [arena, raids];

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
