namespace Game.Rewards;

public sealed record RewardsPanelOptions
{
    public static readonly RewardsPanelOptions Plain = new();

    /// True to animate the amounts of the rewards, which then count up from 0.
    public bool animated { get; init; }

    /// True to hide the amounts of the rewards, except for guaranteed rewards and for reward groups with ShouldShowFirst.
    public bool hideAmount { get; init; }

    public bool showRewardsOneByOne { get; init; }
    public bool shouldShowCollectedOverlay { get; init; }
    public bool shouldSortRewards { get; init; }
    public bool allowProgressBar { get; init; }
    public bool allowHeroShardsProgressBar { get; init; }
    public bool showsNames { get; init; }

    /// The delay before the first reward's cell appears, in seconds.
    public float delay { get; init; }

    /// Returns true for rewards that appear with a special animation, during which the next ones wait.
    public Func<PlayerReward, bool>? isPremiumReward { get; init; }

    public Func<PlayerReward, bool>? isNewCharacterReward { get; init; }
}
