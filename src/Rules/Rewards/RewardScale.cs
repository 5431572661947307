namespace Game.Rewards;

/// By how much a stage multiplies the rewards of a type that have a level in place of an amount.
public sealed record RewardScale(RewardType rewardType, float scale = 1);
