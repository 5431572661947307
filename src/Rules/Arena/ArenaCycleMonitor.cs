using Game.Campaign;
using Game.Players;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Arena;

/// Updates both arenas while the player is on the home screen: the chests from weekly cycles that have ended, battles that weren't reported to the server
/// yet, and the remaining time.
public sealed class ArenaCycleMonitor(
    MainArenaRules arena, TowersArenaRules raids, ILocalPlayerProvider players, IProjectContextSignalBus signals, IUnlockConditionsManager unlocks)
    : SignalListenerBase
{
    ArenaRules[] Arenas => [arena, raids];

    public override void Initialize()
    {
        foreach (var rules in Arenas) rules.ListenToCycleEnd(listening, signals, rules.FinalizerService.FinalizeCycle);
        listening.To<FeatureUnlockedSignal>(signals, _ => Refresh());
        players.RunWhenLocalPlayerReady(_ =>
        {
            foreach (var rules in Arenas) rules.FinalizerService.FinalizeCycle();
            Refresh();
        });
    }

    void Refresh()
    {
        foreach (var rules in Arenas.Where(rules => unlocks.IsUnlocked(rules.UnlockItem))) rules.Stats.UpdateStatsFromBackend().Forget();
    }
}
