using Infrastructure.Content;

namespace Game.Rewards;

/// What chance draws from, by name.
[Table("rewards/bundles.json")]
public sealed record RewardBundlesContainer
{
    public IReadOnlyList<RewardBundle> Bundles { get; init; } = [];
    public IReadOnlyList<RewardLevelToValue> rewardLevelToValueLookup { get; init; } = [];
    public IReadOnlyList<RewardValueSprite> rewardValueSprites { get; init; } = [];
}

/// How much a reward of this level is.
public sealed record RewardLevelToValue
{
    public RewardType rewardType { get; init; }
    public int rewardLevel { get; init; }
    public int baseValue { get; init; }
}

/// The icon for so much of a reward: a coin, a purse, a heap.
public sealed record RewardValueSprite
{
    public RewardType rewardType { get; init; }
    public IntRange valueRange { get; init; } = new();
    public string sprite { get; init; } = "";
}
