using Game.Artifacts;
using Infrastructure.Localization;

namespace Game.Rewards.Chances;

/// The definition of a chest with a certain type and level, and of the rewards that are drawn from it.
public sealed record ChanceRewardBaseData
{
    public ChanceRewardType type { get; init; }

    /// The level of this kind of reward chest. 1 is the most common one. Rewards refer to it by their value var1.
    public int var1Match { get; init; }

    public string analyticsName { get; init; } = "";
    public string displayName { get; init; } = "";
    public string descriptionTemplate { get; init; } = "";
    public ChanceRewardSpritePack spritePack { get; init; } = new();
    public IReadOnlyList<RewardBundleWithDrawAmount> rewardBundles { get; init; } = [];
    public ArtifactRewardMutationData? artifactRewardMutationData { get; init; }

    public string DisplayNameLocalized => displayName.Translate();
}

/// The icons of a chest: closed, opened, and for a preview.
public sealed record ChanceRewardSpritePack
{
    public string? closedSpriteRef { get; init; }
    public string? openedSpriteRef { get; init; }
    public string? previewSpriteRef { get; init; }
    public float previewScale { get; init; } = 1;
}
