using Game.Rewards;

namespace Game.Ads;

/// The offer to get what was just given once more, after a play.
public sealed record DoubleRewardAdData(string AdPlacement, IReadOnlyList<PlayerReward> ExtraRewards);
