using Game.Rewards;

namespace Game.Stages;

/// A stage names the bundle that lies on its map, and what its enemies drop follows from that.
public sealed class StageRewardBundles(string defaultTileRewardBundle)
{
    const int COMMON_DROPS = 20;

    RewardBundle? inBattleRewardBundle;

    /// The same bundle, with gold and experience so many times as likely.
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
