namespace Game.Rewards;

/// So many draws from the bundle of this name.
public sealed record RewardBundleWithDrawAmount(string rewardBundleLabel, int amountToDraw);
