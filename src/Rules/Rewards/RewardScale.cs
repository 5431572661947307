namespace Game.Rewards;

/// A factor by which a stage multiplies rewards of a type whose amount depends on a level.
public sealed record RewardScale(RewardType rewardType, float scale = 1);
