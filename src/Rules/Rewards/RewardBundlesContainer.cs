using Infrastructure.Content;

namespace Game.Rewards;

/// All reward bundles, from bundles.json. Rewards in bundles can have a level instead of an amount; rewardLevelToValueLookup defines the amount for each
/// level, and rewardValueSprites the icon for a range of amounts.
[Table("rewards/bundles.json")]
public sealed record RewardBundlesContainer
{
    public IReadOnlyList<RewardBundle> Bundles { get; init; } = [];
    public IReadOnlyList<RewardLevelToValue> rewardLevelToValueLookup { get; init; } = [];
    public IReadOnlyList<RewardValueSprite> rewardValueSprites { get; init; } = [];
}

/// The amount that a reward of this type has at a reward level. Stages can define their rewards by such a level instead of an amount, and multiply the amount
/// by a factor.
public sealed record RewardLevelToValue
{
    public RewardType rewardType { get; init; }
    public int rewardLevel { get; init; }
    public int baseValue { get; init; }
}

/// The icon of a reward whose amount is within this range.
public sealed record RewardValueSprite
{
    public RewardType rewardType { get; init; }
    public IntRange valueRange { get; init; } = new();
    public string sprite { get; init; } = "";
}
