using Game.Rewards;

namespace Game.Stages;

/// Provides the rewards that enemies drop during a stage's battle: those of the given reward bundle, but gold and experience are much more likely.
public sealed class StageRewardBundles(string defaultTileRewardBundle)
{
    const int COMMON_DROPS = 20;

    RewardBundle? inBattleRewardBundle;

    /// The rewards dropped by enemies: the same as those on the tiles of the battle map, but gold and experience are much more likely. Null if the content
    /// has no rewards for the tiles.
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
