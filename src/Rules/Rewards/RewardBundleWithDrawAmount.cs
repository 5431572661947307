namespace Game.Rewards;

/// The number of draws from a reward bundle.
public sealed record RewardBundleWithDrawAmount(string rewardBundleLabel, int amountToDraw);
