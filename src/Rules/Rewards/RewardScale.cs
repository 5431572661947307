namespace Game.Rewards;

/// A factor by which a stage multiplies the amount of this type of reward. Only applies to rewards whose amount isn't fixed but calculated from a reward
/// level.
public sealed record RewardScale(RewardType rewardType, float scale = 1);
