using Game.Completion;
using Game.ProgressBars;
using Game.Rewards;
using Game.Saves;
using Game.StaticData.Colors;
using Infrastructure.Localization;

namespace Game.Arena;

/// The wins of a cycle or a day on their way to its barrels, which are given with the battle that reaches them.
public sealed class ArenaVictoriesProgressBarViewModel(ArenaMode mode, ColorsLibrary colors, ISimpleRewardsHandler rewards, ISaveGameService saves)
    : BaseSegmentedProgressBarViewModel(rewards, saves)
{
    /// From the second kind on, a barrel is worth to be seen from afar.
    const int FirstShownLevel = 2;

    public override string CounterText => "Arena.Victories".Translate();
    public override LibraryColor FillColor => colors.GetColor(IsDone ? "progress-bar-complete" : "progress-bar-in-progress");
    protected override string RewardSource => throw new InvalidOperationException("Shouldn't access reward source for this type of progress bar");

    public override string? SegmentItemsAmountText(int segmentIndex) => null;

    public override void RefreshData()
    {
        var milestones = mode.Rewards.VictoryMilestones;
        (totalCount, progressCount) = (milestones.TotalWins, mode.Rewards.VictoriesTowardsMilestones);
        var next = milestones.GetMilestoneInProgress(progressCount);
        CurrentSegment = null;
        rewardsInfo.Clear();
        var previous = 0;
        foreach (var milestone in milestones.AllMilestones)
        {
            rewardsInfo.Add(new SegmentData(milestone.Reward, StateOf(milestone, isLast: milestone == milestones.AllMilestones[^1]),
                milestone.Wins - previous, $"{progressCount}/{milestone.Wins}"));
            if (milestone == next) CurrentSegment = rewardsInfo[^1];
            previous = milestone.Wins;
        }
        Refresh();
    }

    protected override void MarkCollected(int segmentIndex) => throw new InvalidOperationException("This type of progress bar does not support reward collection");

    /// The last barrel always stands at the end.
    ProgressBarSegmentState StateOf(MilestoneReward milestone, bool isLast)
    {
        var isReached = progressCount >= milestone.Wins;
        if (isLast) return isReached ? ProgressBarSegmentState.CompletedRewardDivider : ProgressBarSegmentState.RewardDivider;
        return milestone.Reward is { IsChanceReward: true, var1: >= FirstShownLevel } && !isReached ? ProgressBarSegmentState.RewardDivider : ProgressBarSegmentState.DividerOnly;
    }
}
