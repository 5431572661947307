/*
 * Shows the progress towards a summon's current milestone and lets the player collect its reward.
 * RefreshData copies count and milestone from the summon instance, which holds the real state, and
 * creates at most one segment. CollectSegmentRewardClicked checks that state again before it
 * leaves the collecting to the base class, and MarkCollected supplies the step to the next
 * milestone. Between AddListeners and RemoveListeners, the bar also refreshes itself after summons
 * and after a reward is collected on another bar.
 */
using Game.Completion;
using Game.ProgressBars;
using Game.Rewards;
using Game.Saves;
using Game.StaticData.Colors;
using Game.Summons.Running;
using Infrastructure.Formatting;
using Infrastructure.Signals;

namespace Game.Summons;

/// The data for the progress bar of a summon's milestones, which give rewards for a number of summons. The last milestone's reward is shown at its end.
public sealed class SummonSegmentedProgressBarViewModel(
    SummonInstanceData summonInstance, IPlayerSummonManager playerSummonManager, SummonRunner runner, ISimpleRewardsHandler rewards, ISaveGameService saves,
    IProjectContextSignalBus signals, IColorsLibrary colorsLibrary) : BaseSegmentedProgressBarViewModel(rewards, saves)
{
    readonly SubscriptionSet subscriptionSet = new();

    /// Raised when the player wants to collect a reward for his summons, but the featured hero to whom it belongs has changed meanwhile. The reward was then
    /// sent to his inbox.
    public event Action? OnPoolEndedRewardsSentToInbox;

    MilestoneReward? LastMilestone => summonInstance.Config.milestoneRewards?.LastOrDefault();

    /// <summary>
    /// A single milestone follows itself again and again, so FinalReward is null for it.
    /// </summary>
    public bool IsSingleLoopingMilestone => summonInstance.Config.milestoneRewards is [_];
    /// <summary>
    /// Counts towards the last milestone, while SliderCounterText counts towards the current one:
    /// with milestones at 10, 30 and 50, the first collected and 12 summons, they show 12/50 and
    /// 12/30.
    /// </summary>
    public override string CounterText => $"{progressCount}/{LastMilestone?.Wins}";
    public string SliderCounterText => $"{progressCount}/{totalCount}";
    public override RgbaColor FillColor => colorsLibrary.GetColor("progress-bar-in-progress");

    public override PlayerReward? FinalReward =>
        !IsSingleLoopingMilestone && summonInstance.TryResolveMilestoneReward(LastMilestone, out var reward) ? reward : null;

    protected override string RewardSource => "SummonMilestone";

    public override string? SegmentItemsAmountText(int segmentIndex) => summonInstance.CurrentMilestone?.Wins.ToGameString();

    public void AddListeners()
    {
        // Adding and removing the handler are passed as a pair, so that disposing of the set can
        // undo the subscription.
        subscriptionSet.To(() => playerSummonManager.onSummonPerformed += RefreshData, () => playerSummonManager.onSummonPerformed -= RefreshData);
        subscriptionSet.To<SummonSegmentRewardCollectedSignal>(signals, _ => RefreshData());
    }

    public void RemoveListeners() => subscriptionSet.Dispose();

    public override void RefreshData()
    {
        var milestone = summonInstance.CurrentMilestone;
        (totalCount, progressCount, CurrentSegment) = (milestone?.Wins ?? 0, summonInstance.milestoneRewardWins, null);
        rewardsInfo.Clear();
        // A reward that can't be resolved, such as shards when no hero is featured, leaves the bar
        // without a segment and CurrentSegment null.
        if (summonInstance.TryResolveMilestoneReward(milestone, out var reward))
        {
            var state = progressCount >= totalCount ? ProgressBarSegmentState.ReadyToCollect : ProgressBarSegmentState.NotCollected;
            rewardsInfo.Add(CurrentSegment = new SegmentData(reward, state, BadgeText: SliderCounterText));
        }
        Refresh();
    }

    public override void CollectSegmentRewardClicked(int segmentIndex)
    {
        if (!summonInstance.TryResolveMilestoneReward(summonInstance.CurrentMilestone, out var reward))
        {
            // The events are refreshed before the signal and RefreshData, so that both work with
            // the new state.
            playerSummonManager.RefreshFeaturedSummonEvents();
            signals.TryFire(new SummonListRefreshedSignal());
            RefreshData();
            OnPoolEndedRewardsSentToInbox?.Invoke();
        }
        else if (runner.IsBusy || summonInstance.milestoneRewardWins < summonInstance.CurrentMilestone!.Wins || !IsShown(reward!)) RefreshData();
        else
        {
            // Reached only if no summon is running, the count suffices and the reward on display
            // is still the current one. Otherwise a click just refreshes the bar.
            base.CollectSegmentRewardClicked(segmentIndex);
            signals.TryFire(new SummonSegmentRewardCollectedSignal());
        }

        // Compares type and item but not the amount. False if the index has no segment.
        bool IsShown(PlayerReward next) =>
            rewardsInfo.ElementAtOrDefault(segmentIndex)?.Reward is { } shown && (shown.rewardType, shown.itemId) == (next.rewardType, next.itemId);
    }

    /// <summary>
    /// The count goes on through the milestones and is only reduced after the last: with that at 50
    /// and 53 summons, 3 remain for the first one.
    /// </summary>
    protected override void MarkCollected(int segmentIndex) => summonInstance.AdvanceMilestone();

    public sealed class Factory(
        IPlayerSummonManager playerSummonManager, SummonRunner runner, ISimpleRewardsHandler rewards, ISaveGameService saves,
        IProjectContextSignalBus signals, IColorsLibrary colors)
    {
        public SummonSegmentedProgressBarViewModel Create(SummonInstanceData summonInstance) =>
            new(summonInstance, playerSummonManager, runner, rewards, saves, signals, colors);
    }
}
