namespace Game.Rewards;

/// What a cell shows besides its reward.
public sealed record RewardCellOptions
{
    public static readonly RewardCellOptions Plain = new();

    /// The amount counts up from nothing.
    public bool animated { get; init; }

    public bool hideAmount { get; init; }
    public ILabeledData? labelData { get; init; }

    /// Only the picture, without a ground.
    public bool removeRewardFrame { get; init; }

    public bool shouldShowCollectedOverlay { get; init; }
    public bool forceHideStars { get; init; }
    public bool showNewBadge { get; init; }

    /// Of a hero or a dragon, at the foot of its cell.
    public bool showsName { get; init; }

    public bool shouldShowCharacterLevel { get; init; } = true;

    /// For shards that the player has got already: those of dragons have a bar then, those of heroes only if that is allowed too.
    public bool allowProgressBar { get; init; }
    public bool allowHeroShardsProgressBar { get; init; }

    /// Where that bar ends, if not at what the player has now.
    public int? postAmountOverride { get; init; }

    /// Asked first on a tap. True: it has done what there is to do.
    public Func<RewardCell, bool>? onRewardClickedAction { get; init; }

    /// A key of the colour library, in place of the reward's own colour.
    public string? backgroundColorKey { get; init; }
}
