namespace Game.Rewards;

/// The number of random rewards to select from a reward bundle.
public sealed record RewardBundleWithDrawAmount(string rewardBundleLabel, int amountToDraw);
