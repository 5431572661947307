using Infrastructure.Content;

namespace Game.Rewards;

/// All reward bundles, from bundles.json. Also defines the amounts of rewards that only have a level, and their icons.
[Table("rewards/bundles.json")]
public sealed record RewardBundlesContainer
{
    public IReadOnlyList<RewardBundle> Bundles { get; init; } = [];
    public IReadOnlyList<RewardLevelToValue> rewardLevelToValueLookup { get; init; } = [];
    public IReadOnlyList<RewardValueSprite> rewardValueSprites { get; init; } = [];
}

/// The amount of a reward that is defined by a level, before the stage's factor for this type of reward is applied.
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
