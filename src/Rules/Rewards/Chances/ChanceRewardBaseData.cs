using Game.Artifacts;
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
    public ChanceRewardSpritePack spritePack { get; init; } = new();
    public IReadOnlyList<RewardBundleWithDrawAmount> rewardBundles { get; init; } = [];
    public ArtifactRewardMutationData? artifactRewardMutationData { get; init; }

    public string DisplayNameLocalized => displayName.Translate();
}

/// The icons of a chest.
public sealed record ChanceRewardSpritePack
{
    public string? closedSpriteRef { get; init; }
    public string? openedSpriteRef { get; init; }
    public string? previewSpriteRef { get; init; }
    public float previewScale { get; init; } = 1;
}
