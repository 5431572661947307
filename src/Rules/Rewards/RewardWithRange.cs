namespace Game.Rewards;

/// A reward with the range of its possible amounts.
public sealed record RewardWithRange(PlayerReward reward, int min, int max);
