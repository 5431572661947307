using Game.Artifacts;
using Game.Characters;
using Game.Rewards.Progressive;
using Infrastructure.Localization;

namespace Game.Rewards.Chances;

/// A chest with random rewards, which the player can inspect and open.
public sealed class ChanceReward(ChanceRewardBaseData definition, IRewardDataContainer bundles, IRewardsMutator mutator) : IContainerReward
{
    public string DisplayNameLocalized => definition.DisplayNameLocalized;
    public string AnalyticsName => definition.analyticsName;
    public string Description => definition.descriptionTemplate == "" ? "" : definition.descriptionTemplate.Translate(("rewardsCount", NumberOfRewards));
    public int NumberOfRewards => definition.rewardBundles.Sum(bundle => bundle.amountToDraw);
    public PlayerReward AsPlayerReward => PlayerReward.PlayerChanceBoxReward(definition.type, definition.var1Match);

    /// The rarity that corresponds to the level of a reward chest. For chests of the second guild boss, levels start at 11.
    public ObjectRarity Rarity => (definition.type == ChanceRewardType.GuildBoss ? definition.var1Match % 10 : definition.var1Match) is >= 2 and var level
        ? ObjectRarity.Uncommon + (Math.Min(level, 5) - 2)
        : ObjectRarity.Common;

    public string? ClosedSprite => definition.spritePack.closedSpriteRef;
    public string? OpenSprite => definition.spritePack.openedSpriteRef;
    public string? PreviewSprite => definition.spritePack.previewSpriteRef;
    public float PreviewSpriteScale => definition.spritePack.previewScale;

    /// Restricts which artifacts this chest, which the player gets as a reward, can contain. Null if there is no restriction.
    public ArtifactRewardMutationData? ArtifactRewardMutationData => definition.artifactRewardMutationData;

    /// The rewards that the chest can contain, guaranteed ones first.
    public IReadOnlyList<LabeledRangedRewardsGroup> PossibleRewards =>
        field ??= [.. bundles.GetPossibleRangedRewards(definition.rewardBundles, ArtifactRewardMutationData).OrderBy(group => group.Label == "")];

    /// The drop weights of the rewards that the chest can contain, with one list for each of its reward bundles.
    public List<IReadOnlyList<RewardProbability>> GetRewardsProbabilities() =>
        [.. definition.rewardBundles.Select(bundle => bundles.GetRewardBundle(bundle.rewardBundleLabel)?.rewardProbabilities ?? [])];

    public List<PlayerReward> DrawRewards(bool allowArtifactsToExceedLimit = false)
    {
        var drawn = definition.rewardBundles.SelectMany(bundle => bundles.GenerateRewards(bundle.amountToDraw, bundle.rewardBundleLabel)).ToList();
        ArtifactRewardMutationData?.MutateRewardsInPlace(drawn);
        return GoldSystem.GetMergedRewards(mutator.MutateRewards(drawn, allowArtifactsToExceedLimit));
    }
}

/// Requests the dialog that shows the possible contents of a chest.
public readonly record struct ShowChanceRewardDialogSignal(ChanceReward Reward);
