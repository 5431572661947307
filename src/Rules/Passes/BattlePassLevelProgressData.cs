using Game.Rewards;
using Infrastructure.Logging;
using MemoryPack;

namespace Game.Passes;

/// The rewards of a reached level, and how many of them are collected. Only the final level can be reached several times.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class BattlePassLevelProgressData
{
    // only read from saves of versions in which rewards weren't counted
    [MemoryPackOrder(0)] public Dictionary<BattlePassTierRewardType, bool> collectionData { get => field ??= []; set; }
    [MemoryPackOrder(1)] public Dictionary<BattlePassTierRewardType, PlayerReward> rewards { get => field ??= []; set; }
    [MemoryPackOrder(2)] public Dictionary<BattlePassTierRewardType, int> eligibilityCountPerType { get => field ??= []; set; }
    [MemoryPackOrder(3)] public Dictionary<BattlePassTierRewardType, int> collectionCountPerType { get => field ??= []; set; }

    public int GetTimesCollected(BattlePassTierRewardType track) => collectionCountPerType.GetValueOrDefault(track);
    public int GetRemainingCollections(BattlePassTierRewardType track)
        => Math.Max(0, eligibilityCountPerType.GetValueOrDefault(track) - GetTimesCollected(track));
    public bool CanCollect(BattlePassTierRewardType track) => GetRemainingCollections(track) > 0;

    /// The reward of a pass's level on this track, as it was when the level was reached, even if the definition has changed since. Null if there is none.
    public PlayerReward? TryGetValidEligibleReward(BattlePassTierRewardType track) =>
        rewards.GetValueOrDefault(track) is { } reward && !reward.IsNullOrEmpty() ? reward : null;

    /// Stores the rewards of a reached pass level. `times` is how often it was reached, since the final level can be repeated. The level also counts as
    /// reached on tracks without a reward.
    public void SetEligibleRewards(int times, Func<BattlePassTierRewardType, PlayerReward?> rewardOf)
    {
        foreach (var track in Enum.GetValues<BattlePassTierRewardType>())
        {
            if (rewardOf(track) is { } reward) rewards[track] = reward.GetCopy();
            else rewards.Remove(track);
            eligibilityCountPerType[track] = times;
        }
    }

    /// Removes the collected rewards of this pass level from the saved data. The user interface can still show them, since it reads them from the pass's
    /// definition.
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
