using Game.Rewards.Chances;
using Game.Rewards.Probabilities;
using Game.Rewards.Progressive;
using Infrastructure.Localization;

namespace Game.Rewards.Chests;

/// What is told of a container before it is opened.
public sealed record RewardContainerPreview(string Name, string Description, string? Picture, IReadOnlyList<LabeledRangedRewardsGroup> Rewards)
{
    public float PictureScale { get; init; } = 1;
    public bool AreSorted { get; init; }

    /// None where nothing depends on chance.
    public Func<IRewardProbabilitiesViewModel>? Chances { get; init; }

    public static RewardContainerPreview Of(ChanceReward chest)
        => new(chest.DisplayNameLocalized, chest.Description, chest.PreviewSprite ?? chest.ClosedSprite, chest.PossibleRewards)
        {
            PictureScale = chest.PreviewSpriteScale,
            AreSorted = true,
            Chances = () => new RewardProbabilitiesViewModel(chest.GetRewardsProbabilities(),
                artifacts: chest.ArtifactRewardMutationData)
            { Title = chest.DisplayNameLocalized },
        };

    /// The range tells how many pieces wait; without one, each reward tells its own amount.
    public static RewardContainerPreview Of(ProgressiveRewardDefinition container, IntRange? pieces) => new(
        container.DisplayNameLocalized, container.description.Translate(), container.ClosedSprite,
        [new([.. container.Rewards.Select(reward => new RewardWithRange(reward, pieces?.Min ?? reward.amount, pieces?.Max ?? reward.amount))],
            ILabeledData.LabelType.FloatingBadge, LabelColorName: null, Label: "")]);
}
