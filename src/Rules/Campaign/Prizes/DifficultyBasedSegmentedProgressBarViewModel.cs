/*
 * Turns a star track into a bar whose segments are the rewards of the current tier. RefreshData
 * copies the difficulty, star counts and tier into fields, then hands the rewards and their
 * collected marks to the base class. The other members calculate from those fields, so RefreshData
 * must run first and again after a change. Subclasses supply the analytics report.
 */
using Game.Completion;
using Game.ProgressBars;
using Game.Rewards;
using Game.Saves;
using Game.StaticData.Colors;

namespace Game.Campaign.Prizes;

/// Shows the rewards for the stars that the player has earned in stages, one tier of rewards at a time, for the selected difficulty.
public abstract class DifficultyBasedSegmentedProgressBarViewModel(
    IProgressDataManager track, IDifficultyHolder difficultyHolder, ISimpleRewardsHandler rewards, ISaveGameService saves)
    : FixedSizeCollectibleSegmentedProgressBarViewModel(rewards, saves)
{
    static readonly PlayerReward EMPTY_REWARD = new(RewardType.gold, 0);

    SagaDifficulty difficulty;
    int tierLevel;

    public override RgbaColor FillColor => track.GetSagaDifficultyColor(difficulty);
    public override float Progress => Share(progressCount - TierStart, TierLength);
    public override PlayerReward? FinalReward => track.GetFinalReward(difficulty);
    public override bool DidCollectFinalReward => IsDone && rewardsInfo.TrueForAll(segment => segment.State == ProgressBarSegmentState.Collected);

    bool IsBehindLastTier => tierLevel >= track.GetMaxTierLevel(difficulty);
    int TierStart => track.TotalStarsCountPerTier * tierLevel;
    /// <summary>
    /// After the last tier the bar covers the remaining stars: with 1000 in total and three tiers
    /// of 300, it starts at 900 and is 100 long.
    /// </summary>
    int TierLength => IsBehindLastTier ? totalCount - TierStart : track.TotalStarsCountPerTier;

    public override string SegmentItemsAmountText(int segmentIndex) => $"{StarsFor(segmentIndex, rewardsInfo.Count)}";

    public override void RefreshData()
    {
        difficulty = difficultyHolder.Difficulty;
        (totalCount, progressCount) = (track.TotalStarsCount, track.GetStarsCollectedCount(difficulty));
        // Each call passes at most one finished tier, so repeat until none is left, and only then
        // read the tier level.
        while (track.IncreaseTierLevelIfNeeded(difficulty)) { }
        tierLevel = track.GetTierLevel(difficulty);

        // After the last tier, the final reward is the only segment. If there is none, a
        // placeholder marked as collected fills the bar.
        var prizes = !IsBehindLastTier ? track.GetDifficultyRewards(difficulty) : FinalReward is { } last ? [last] : null;
        if (prizes is null) ResolveRewardsInfo([EMPTY_REWARD], collected: [true]);
        else ResolveRewardsInfo(prizes, track.GetOrCreateCurrentDifficultyRewardsCollectionData(difficulty, prizes.Count));
        Refresh();
    }

    protected abstract void ReportRewardCollectedAnalytics(SagaDifficulty difficulty, int milestone, int stars);

    protected override bool HasEnoughItemsForReward(int rewardIndex, int rewardsAmount) => progressCount >= StarsFor(rewardIndex, rewardsAmount);

    protected override void MarkCollected(int segmentIndex)
    {
        // Saving may move the track to the next tier, but tierLevel keeps the collected segment's
        // tier until the next RefreshData.
        var (milestone, stars) = (track.GetMilestoneCount(difficulty, tierLevel, segmentIndex), StarsFor(segmentIndex, rewardsInfo.Count));
        track.SaveCurrentDifficultyRewardCollected(difficulty, segmentIndex);
        ReportRewardCollectedAnalytics(difficulty, milestone, stars);
    }

    /// <summary>
    /// Multiplies before dividing, so rounding down never shifts the tier's end: in tier 1 of 100
    /// stars, three prizes need 133, 166 and 200.
    /// </summary>
    int StarsFor(int prize, int of) => TierStart + TierLength * (prize + 1) / of;
}
