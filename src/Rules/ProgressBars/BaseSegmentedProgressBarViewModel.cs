using Game.Completion;
using Game.Rewards;
using Game.Saves;
using Game.StaticData.Colors;

namespace Game.ProgressBars;

/// Base class for progress bars with rewards. Gives the rewards; derived classes define their positions and save which ones are collected.
public abstract class BaseSegmentedProgressBarViewModel(ISimpleRewardsHandler rewards, ISaveGameService saves) : ISegmentedProgressBarViewModel
{
    protected readonly List<ISegmentData> rewardsInfo = [];
    protected int totalCount, progressCount;

    public event Action? OnRefreshRequired;
    public event Action<int>? OnUpdateSegmentRequired;

    public IReadOnlyList<ISegmentData> RewardsInfo => rewardsInfo;
    public ISegmentData? CurrentSegment { get; protected set; }
    public virtual string CounterText => $"{progressCount}/{totalCount}";
    public virtual float Progress => Share(progressCount, totalCount);
    public abstract RgbaColor FillColor { get; }
    public virtual bool ShouldHideProgressRewardsAfterCollect => true;
    public bool IsDone => progressCount >= totalCount;
    public virtual PlayerReward? FinalReward => null;
    public virtual bool DidCollectFinalReward => false;

    protected abstract string RewardSource { get; }

    public abstract string? SegmentItemsAmountText(int segmentIndex);

    public abstract void RefreshData();

    public virtual void CollectSegmentRewardClicked(int segmentIndex)
    {
        if (rewardsInfo.ElementAtOrDefault(segmentIndex) is not { State: ProgressBarSegmentState.ReadyToCollect, Reward: { } prize } segment) return;
        IReadOnlyList<PlayerReward> grantedRewards;
        using (saves.BeginTransaction())
        {
            segment.State = ProgressBarSegmentState.Collected;
            MarkCollected(segmentIndex);
            grantedRewards = rewards.HandleRewards([prize], RewardSource, shouldShowCompletionScreen: false);
        }
        OnUpdateSegmentRequired?.Invoke(segmentIndex);
        RefreshData();
        rewards.ShowRewardsCompletionScreen(grantedRewards);
    }

    /// Called when the player collects the reward of a segment of the progress bar. Must mark it as collected in the player's data, which are saved together
    /// with the reward.
    protected abstract void MarkCollected(int segmentIndex);

    protected void Refresh() => OnRefreshRequired?.Invoke();

    protected static float Share(int part, int whole) => whole > 0 ? Math.Clamp(part / (float)whole, 0, 1) : 1;
}
