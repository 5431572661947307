using Engine;
using Game.Rewards;

namespace Game.Completion.Pieces;

/// The area for the rewards on the screens that show the result of a battle or other received rewards.
public sealed class CompletionScreenRewardAreaView : Component, ILayout
{
    const float Border = 66, ButtonsLead = 1, Sides = 60;
    const int MinColumns = 4;

    public required RewardsPanel RewardsPanel { get; init; }

    /// The maximum height of the area for rewards. Up to this, the area grows with its content. Null for a fixed height.
    public float? mostHeight { get; init; }

    /// The page that contains the reward area. If set, the area can be as wide as this page, so that the rewards need fewer rows.
    internal ScaledPageLayout? Page { get; init; }

    /// Shows the rewards one by one. Returns the time in seconds after which the continue button can appear, shortly before the last reward.
    public float Load(
        IReadOnlyList<PlayerReward> regularRewards, IReadOnlyList<PlayerReward>? firstTimeOnlyRewards, IReadOnlyList<LabeledRewardsGroup>? labeledRewards,
        RewardsPanelOptions options)
    {
        var seconds = RewardsPanel.ShowRewards(regularRewards, firstTimeOnlyRewards,
            labeledRewards, options with { showRewardsOneByOne = true, allowProgressBar = true });
        LayOut();
        Object.SetActive(RewardsPanel.CellCount > 0);
        return Math.Max(0, seconds - ButtonsLead);
    }

    public void LayOut()
    {
        if (mostHeight is not { } most) return;
        var (cells, shelf) = (RewardsPanel.CellCount, RewardsPanel.cellGrid);
        if (Page is not null)
        {
            var step = shelf.cellSize + shelf.spacing;
            var columns = Math.Max(MinColumns, (int)((Page.RowWidth - Sides) / step));
            var rows = Math.Max(1, (cells + columns - 1) / columns);
            Object.SizeDelta = Object.SizeDelta with { X = Math.Max(MinColumns, (cells + rows - 1) / rows) * step + Sides };
            RewardsPanel.Object.SizeDelta = RewardsPanel.Object.SizeDelta with { X = Object.SizeDelta.X - Sides / 2 };
        }
        Object.SizeDelta = Object.SizeDelta with { Y = Math.Min(most, shelf.HeightFor(cells) + Border + 4) };
    }
}
