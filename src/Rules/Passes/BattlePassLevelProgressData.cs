using Game.Rewards;
using Infrastructure.Logging;
using MemoryPack;

namespace Game.Passes;

/// What a level owes the player, and how much of it is taken. Only the last level can be reached several times.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class BattlePassLevelProgressData
{
    [MemoryPackOrder(0)] public Dictionary<BattlePassTierRewardType, bool> collectionData { get => field ??= []; set; } // before rewards were counted
    [MemoryPackOrder(1)] public Dictionary<BattlePassTierRewardType, PlayerReward> rewards { get => field ??= []; set; }
    [MemoryPackOrder(2)] public Dictionary<BattlePassTierRewardType, int> eligibilityCountPerType { get => field ??= []; set; }
    [MemoryPackOrder(3)] public Dictionary<BattlePassTierRewardType, int> collectionCountPerType { get => field ??= []; set; }

    public int GetTimesCollected(BattlePassTierRewardType track) => collectionCountPerType.GetValueOrDefault(track);
    public int GetRemainingCollections(BattlePassTierRewardType track)
        => Math.Max(0, eligibilityCountPerType.GetValueOrDefault(track) - GetTimesCollected(track));
    public bool CanCollect(BattlePassTierRewardType track) => GetRemainingCollections(track) > 0;

    /// As it was when the level was reached, whatever the tables say today.
    public PlayerReward? TryGetValidEligibleReward(BattlePassTierRewardType track) =>
        rewards.GetValueOrDefault(track) is { } reward && !reward.IsNullOrEmpty() ? reward : null;

    /// The level counts for all tracks, also for those that give nothing.
    public void SetEligibleRewards(int times, Func<BattlePassTierRewardType, PlayerReward?> rewardOf)
    {
        foreach (var track in Enum.GetValues<BattlePassTierRewardType>())
        {
            if (rewardOf(track) is { } reward) rewards[track] = reward.GetCopy();
            else rewards.Remove(track);
            eligibilityCountPerType[track] = times;
        }
    }

    /// Keeps only what can still be collected: the others stand in the tables, for whoever wants to show them.
    public void ForgetTakenRewards()
    {
        foreach (var track in rewards.Keys.ToArray())
            if (!CanCollect(track)) rewards.Remove(track);
    }

    public void MarkRewardAsCollected(BattlePassTierRewardType track, int times = 1)
    {
        if (!CanCollect(track))
        {
            VududuzLogger.LogReportedError(
                $"A prize of the {track} was taken {GetTimesCollected(track)} times, and is taken again. Going on as if it was the last one");
            eligibilityCountPerType[track] = Math.Max(1, eligibilityCountPerType.GetValueOrDefault(track));
            collectionCountPerType[track] = eligibilityCountPerType[track] - 1;
        }
        collectionCountPerType[track] = GetTimesCollected(track) + times;
    }
}
