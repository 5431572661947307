/*
 * Builds the segments from a list of rewards and a parallel list of collected flags, while derived
 * classes decide which rewards are reached.
 */
using Game.Completion;
using Game.Rewards;
using Game.Saves;

namespace Game.ProgressBars;

/// A progress bar with one segment for each reward of a list.
public abstract class FixedSizeCollectibleSegmentedProgressBarViewModel(ISimpleRewardsHandler rewards, ISaveGameService saves)
    : BaseSegmentedProgressBarViewModel(rewards, saves)
{
    protected abstract bool HasEnoughItemsForReward(int rewardIndex, int rewardsAmount);

    /// <summary>
    /// Needs a flag in collected for each prize, since both are read with the same index.
    /// </summary>
    protected void ResolveRewardsInfo(IReadOnlyList<PlayerReward> prizes, IReadOnlyList<bool> collected)
    {
        CurrentSegment = null;
        rewardsInfo.Clear();
        foreach (var (index, prize) in prizes.Index())
        {
            var isReached = HasEnoughItemsForReward(index, prizes.Count);
            var state = collected[index] ? ProgressBarSegmentState.Collected
                : isReached ? ProgressBarSegmentState.ReadyToCollect
                : ProgressBarSegmentState.NotCollected;
            rewardsInfo.Add(new SegmentData(prize, state));
            // Only the first unreached segment is kept: if just the first of three rewards is
            // reached, this is the second.
            if (!isReached) CurrentSegment ??= rewardsInfo[^1];
        }
    }
}
