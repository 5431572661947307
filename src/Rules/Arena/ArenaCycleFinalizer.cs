using Game.Players;
using Game.Rewards;
using Game.Saves;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.Arena;

/// Creates the chest for a cycle that has ended, if the player has fought enough battles in it.
sealed class ArenaCycleFinalizer(ArenaRules rules, ILocalPlayerProvider players, IProjectContextSignalBus signals, ISaveGameService saves)
    : IRuzOriCycleFinalizer, ITowersArenaCycleFinalizer
{
    public UncollectedRuzOriRewards? RewardsToCollect => Save?.rewardsToCollect;
    public bool HasCycleToFinalize => Save?.EndedCycle != null;
    public bool HasRewardsToCollect => RewardsToCollect != null;
    public bool ShouldShowNotification => HasRewardsToCollect;

    IArenaSaveData? Save => rules.SaveOf(players);

    public PlayerReward? GetRewardsForTier(TierType tierType) => RewardsToCollect is { } waiting && waiting.tierType == tierType ? waiting.reward : null;

    public void CollectTierCompletionRewards()
    {
        if (Save is not { rewardsToCollect: { reward: not null } waiting } save) return;
        using (saves.BeginTransaction())
        {
            save.rewardsToCollect = null;
            rules.Rewards.HandleEndOfCycleRewards(waiting);
        }
        rules.NotifyRewardsChanged(signals);
    }

    /// Creates the chest for an ended arena cycle, if one is due. Called after the save is loaded, and when the server ends a cycle.
    internal void FinalizeCycle()
    {
        if (Save is not { EndedCycle: { } ended } save) return;
        using var _ = saves.BeginTransaction();
        var record = save.Cycle(ended.eventId);
        var hasFoughtEnough = record != null && record.victories + record.losses >= ArenaRules.MIN_BATTLE_COUNT_FOR_REWARDS;
        if (!hasFoughtEnough || rules.Tiers.TierConfigByType(ended.tier)?.Reward is not { } reward)
        {
            if (!rules.KeepsUnrewardedCycles) save.ForgetEndedCycle();
            return;
        }

        save.rewardsToCollect = new() { tierType = ended.tier, reward = reward, cycleId = ended.eventId, cycleEndScore = (int)ended.score };
        save.ForgetEndedCycle();

        // Deletes only older cycles, since later ones may already be running. This one keeps its victories, so that setting the clock back doesn't repeat
        // rewards.
        foreach (var (id, _) in save.Cycles.Where(cycle => cycle.Id < ended.eventId).ToList()) save.RemoveCycle(id);
        foreach (var battle in record!.Battles.ToList()) record.Remove(battle.battleId);
        SafeInvoker.Run(() => rules.NotifyRewardsChanged(signals));
    }
}
