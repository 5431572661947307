namespace Game.Rewards;

public sealed record RewardCellOptions
{
    public static readonly RewardCellOptions Plain = new();

    /// True to animate the reward's amount, which then counts up from 0.
    public bool animated { get; init; }

    public bool hideAmount { get; init; }
    public ILabeledData? labelData { get; init; }

    /// True to show only the reward's image without a background.
    public bool removeRewardFrame { get; init; }

    public bool shouldShowCollectedOverlay { get; init; }
    public bool forceHideStars { get; init; }
    public bool showNewBadge { get; init; }

    /// True to show the name of a hero or dragon below the cell.
    public bool showsName { get; init; }

    public bool shouldShowCharacterLevel { get; init; } = true;

    /// True to show a progress bar on rewards of shards that the player has already received: towards the complete hero, or the dragon's next rank. For hero
    /// shards, allowHeroShardsProgressBar must be true, too.
    public bool allowProgressBar { get; init; }
    public bool allowHeroShardsProgressBar { get; init; }

    /// The number of shards that the player has after this reward, at which the progress bar ends. Null to use his current number.
    public int? postAmountOverride { get; init; }

    /// Called first when the cell is clicked. Return true if the click is handled, so that no details are shown.
    public Func<RewardCell, bool>? onRewardClickedAction { get; init; }

    /// The background colour of the reward's cell, as a key of the colour library. Null for the reward's own colour.
    public string? backgroundColorKey { get; init; }
}
