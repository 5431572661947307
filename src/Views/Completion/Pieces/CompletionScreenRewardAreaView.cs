using Engine;
using Game.Rewards;

namespace Game.Completion.Pieces;

/// The rewards of a view, cell by cell.
public sealed class CompletionScreenRewardAreaView : Component
{
    const float Border = 66, ButtonsLead = 1;

    public required RewardsPanel RewardsPanel { get; init; }

    /// Up to this it grows with its cells; without it, it keeps its height.
    public float? mostHeight { get; init; }

    /// Returns when the way on may appear: a little before the last cell.
    public float Load(
        IReadOnlyList<PlayerReward> regularRewards, IReadOnlyList<PlayerReward>? firstTimeOnlyRewards, IReadOnlyList<LabeledRewardsGroup>? labeledRewards,
        RewardsPanelOptions options)
    {
        var seconds = RewardsPanel.ShowRewards(regularRewards, firstTimeOnlyRewards, labeledRewards, options with { showRewardsOneByOne = true, allowProgressBar = true });
        if (mostHeight is { } most) Object.SizeDelta = Object.SizeDelta with { Y = Math.Min(most, RewardsPanel.shelf.HeightFor(RewardsPanel.Cells.Count) + Border + 4) };
        Object.SetActive(RewardsPanel.Cells.Count > 0);
        return Math.Max(0, seconds - ButtonsLead);
    }
}
