namespace Game.Rewards;

/// How a panel shows its rewards.
public sealed record RewardsPanelOptions
{
    public static readonly RewardsPanelOptions Plain = new();

    /// The amounts count up.
    public bool animated { get; init; }

    /// Those of sure rewards, and of the groups that stand first, are told all the same.
    public bool hideAmount { get; init; }

    public bool showRewardsOneByOne { get; init; }
    public bool shouldShowCollectedOverlay { get; init; }
    public bool shouldSortRewards { get; init; }
    public bool allowProgressBar { get; init; }
    public bool allowHeroShardsProgressBar { get; init; }
    public bool showsNames { get; init; }

    /// Seconds before the first cell comes.
    public float delay { get; init; }

    /// Such a cell comes with more ado, and has a moment to itself.
    public Func<PlayerReward, bool>? isPremiumReward { get; init; }

    public Func<PlayerReward, bool>? isNewCharacterReward { get; init; }
}
