using Game.Completion;
using Game.Rewards;
using Game.Saves;
using Game.StaticData.Colors;

namespace Game.ProgressBars;

/// A progress bar towards reward chests, which are called barrels. They are given by the action that completes a segment, so nothing can be collected here.
public abstract class MilestonesProgressBarViewModel(ColorsLibraryObject colors, ISimpleRewardsHandler rewards, ISaveGameService saves)
    : BaseSegmentedProgressBarViewModel(rewards, saves)
{
    /// The lowest level of reward barrels that are shown on the progress bar. Barrels are the chests that the player gets at its milestones.
    const int FirstShownLevel = 2;

    public override RgbaColor FillColor => colors.GetColor(IsDone ? "progress-bar-complete" : "progress-bar-in-progress");
    protected override string RewardSource => throw new InvalidOperationException("Shouldn't access reward source for this type of progress bar");

    /// The numbers of arena victories, or of turned cards in the event Deck of Fate, at which the player gets a reward, in ascending order. Many of these
    /// rewards are barrels, a kind of chest.
    protected abstract IReadOnlyList<MilestoneReward> Milestones { get; }
    protected abstract int Count { get; }

    public override string? SegmentItemsAmountText(int segmentIndex) => null;

    public override void RefreshData()
    {
        var milestones = Milestones;
        (totalCount, progressCount) = (milestones is [.., var end] ? end.Wins : 0, Count);
        CurrentSegment = null;
        rewardsInfo.Clear();
        var previous = 0;
        foreach (var milestone in milestones)
        {
            var isNext = CurrentSegment is null && progressCount < milestone.Wins;
            // the next barrel is shown above the bar
            var state = isNext ? ProgressBarSegmentState.DividerOnly : StateOf(milestone, isLast: milestone == milestones[^1]);
            rewardsInfo.Add(new SegmentData(milestone.Reward, state, milestone.Wins - previous, $"{progressCount}/{milestone.Wins}"));
            if (isNext) CurrentSegment = rewardsInfo[^1];
            previous = milestone.Wins;
        }
        Refresh();
    }

    protected override void MarkCollected(int segmentIndex)
        => throw new InvalidOperationException("This type of progress bar does not support reward collection");

    /// Determines how a reward is shown on a progress bar: that of arena victories, or that of turned cards in the event Deck of Fate. The last reward always
    /// appears as a chest, others only before they are reached and if they are valuable enough.
    ProgressBarSegmentState StateOf(MilestoneReward milestone, bool isLast)
    {
        var isReached = progressCount >= milestone.Wins;
        if (isLast) return isReached ? ProgressBarSegmentState.CompletedRewardDivider : ProgressBarSegmentState.RewardDivider;
        return milestone.Reward is { IsChanceReward: true, var1: >= FirstShownLevel } && !isReached
            ? ProgressBarSegmentState.RewardDivider : ProgressBarSegmentState.DividerOnly;
    }
}
