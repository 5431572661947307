namespace Game.Rewards;

/// A reward of which there may be few or many.
public sealed record RewardWithRange(PlayerReward reward, int min, int max);
