using Infrastructure.Localization;

namespace Game.Rewards.Chances;

/// A chest of one kind and level, and what is drawn when it opens.
public sealed record ChanceRewardBaseData
{
    public ChanceRewardType type { get; init; }

    /// The level; 1 is the common chest.
    public int var1Match { get; init; }
    public string analyticsName { get; init; } = "";
    public string displayName { get; init; } = "";
    public string descriptionTemplate { get; init; } = "";
    public IReadOnlyList<RewardBundleWithDrawAmount> rewardBundles { get; init; } = [];

    public int NumberOfRewards => rewardBundles.Sum(bundle => bundle.amountToDraw);
    public string DisplayNameLocalized => displayName.Translate();
    public string Description => descriptionTemplate == "" ? "" : descriptionTemplate.Translate(("rewardsCount", NumberOfRewards));
}
