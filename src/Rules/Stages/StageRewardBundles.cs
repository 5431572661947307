using Game.Rewards;

namespace Game.Stages;

/// Provides the reward bundles of a stage: the one on the map, and a variant of it for rewards dropped by enemies.
public sealed class StageRewardBundles(string defaultTileRewardBundle)
{
    const int COMMON_DROPS = 20;

    RewardBundle? inBattleRewardBundle;

    /// A variant of the map's bundle in which gold and experience are much more likely.
    public RewardBundle? GetInBattleRewardBundle(IRewardDataContainer rewards) =>
        inBattleRewardBundle ??= rewards.GetRewardBundle(defaultTileRewardBundle) is { } bundle
            ? new() { label = bundle.label, rewardProbabilities = [.. (bundle.rewardProbabilities ?? []).Select(InBattle)] } : null;

    static RewardProbability InBattle(RewardProbability entry) => new()
    {
        playerReward = entry.playerReward?.GetCopy(),
        rewardLevel = entry.rewardLevel,
        weight = entry.playerReward?.rewardType is RewardType.gold or RewardType.xp ? COMMON_DROPS * entry.weight : entry.weight,
    };
}
