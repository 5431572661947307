using Game.Rewards.Chances;
using Game.Rewards.Probabilities;
using Game.Rewards.Progressive;
using Infrastructure.Localization;

namespace Game.Rewards.Chests;

/// The description of a chest or another container of rewards, and its possible content.
public sealed record RewardContainerInfo(string Name, string Description, string? Picture, IReadOnlyList<LabeledRangedRewardsGroup> Rewards)
{
    public float PictureScale { get; init; } = 1;
    public bool AreSorted { get; init; }

    /// Creates the list of probabilities for the contents of the chest. Null if its contents aren't random.
    public Func<IRewardProbabilitiesViewModel>? Chances { get; init; }

    public static RewardContainerInfo Of(ChanceReward chest)
        => new(chest.DisplayNameLocalized, chest.Description, chest.PreviewSprite ?? chest.ClosedSprite, chest.PossibleRewards)
        {
            PictureScale = chest.PreviewSpriteScale,
            AreSorted = true,
            Chances = () => new RewardProbabilitiesViewModel(chest.GetRewardsProbabilities(),
                artifacts: chest.ArtifactRewardMutationData)
            { Title = chest.DisplayNameLocalized },
        };

    /// Creates the preview of a chest or another container that gives its rewards in a fixed order. `pieces` is the range of amounts shown for each reward;
    /// if it is null, each reward has its own amount.
    public static RewardContainerInfo Of(ProgressiveRewardDefinition container, IntRange? pieces) => new(
        container.DisplayNameLocalized, container.description.Translate(), container.ClosedSprite,
        [new([.. container.Rewards.Select(reward => new RewardWithRange(reward, pieces?.Min ?? reward.amount, pieces?.Max ?? reward.amount))],
            ILabeledData.LabelType.FloatingBadge, LabelColorName: null, Label: "")]);
}
