using Game.Players;
using Game.Rewards;
using Game.Saves;
using Infrastructure.Signals;

namespace Game.Arena;

/// Makes a chest of a cycle that the server has ended, when the player has fought enough in it.
sealed class ArenaCycleFinalizer(ArenaMode mode, ILocalPlayerProvider players, IProjectContextSignalBus signals, ISaveGameService saves)
    : IRuzOriCycleFinalizer, ITowersArenaCycleFinalizer
{
    public UncollectedRuzOriRewards? RewardsToCollect => Save?.rewardsToCollect;
    public bool HasCycleToFinalize => Save?.EndedCycle != null;
    public bool HasRewardsToCollect => RewardsToCollect != null;
    public bool ShouldShowNotification => HasRewardsToCollect;

    IArenaSaveData? Save => mode.SaveOf(players);

    public PlayerReward? GetRewardsForTier(TierType tierType) => RewardsToCollect is { } waiting && waiting.tierType == tierType ? waiting.reward : null;

    public void CollectTierCompletionRewards()
    {
        if (Save is not { rewardsToCollect: { reward: not null } waiting } save) return;
        using (saves.BeginTransaction())
        {
            save.rewardsToCollect = null;
            mode.Rewards.HandleEndOfCycleRewards(waiting);
        }
        mode.NotifyRewardsChanged(signals);
    }

    /// Called when the player's save is there, and whenever the server ends a cycle.
    internal void FinalizeCycle()
    {
        if (Save is not { EndedCycle: { } ended } save) return;
        using var _ = saves.BeginTransaction();
        var record = save.Cycle(ended.eventId);
        var hasFoughtEnough = record != null && record.victories + record.losses >= ArenaMode.MIN_BATTLE_COUNT_FOR_REWARDS;
        if (!hasFoughtEnough || mode.Tiers.TierConfigByType(ended.tier)?.Reward is not { } reward)
        {
            if (!mode.KeepsUnpaidNote) save.ForgetEndedCycle();
            return;
        }

        save.rewardsToCollect = new() { tierType = ended.tier, reward = reward, cycleId = ended.eventId, cycleEndScore = (int)ended.score };
        save.ForgetEndedCycle();

        // Deletes older cycles only, as later ones may run already. This one keeps its wins: if the clock is set back, no barrel comes again.
        foreach (var (id, _) in save.Cycles.Where(cycle => cycle.Id < ended.eventId).ToList()) save.RemoveCycle(id);
        foreach (var battle in record!.Battles.ToList()) record.Remove(battle.battleId);
        mode.NotifyRewardsChanged(signals);
    }
}
