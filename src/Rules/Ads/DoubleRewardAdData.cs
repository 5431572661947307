using Game.Rewards;

namespace Game.Ads;

/// An offer to receive the same rewards again for watching an advertisement.
public sealed record DoubleRewardAdData(string AdPlacement, IReadOnlyList<PlayerReward> ExtraRewards);
