/*
 * Connects the tiered reward bar to the campaign's star track and selected difficulty. The base
 * class does the calculations, while this one names the reward source and passes collected
 * milestones on to analytics.
 */
using Game.Analytics;
using Game.Completion;
using Game.Saves;

namespace Game.Campaign.Prizes;

public sealed class StarsSegmentedProgressBarViewModel(
    IStarsProgressDataManager track, ISagaDifficultyHolder difficultyHolder, ISimpleRewardsHandler rewards, ISaveGameService saves, IAnalyticsManager analytics)
    : DifficultyBasedSegmentedProgressBarViewModel(track, difficultyHolder, rewards, saves)
{
    protected override string RewardSource => "CampaignStarsMilestone";

    protected override void ReportRewardCollectedAnalytics(SagaDifficulty difficulty, int milestone, int stars) =>
        analytics.ReportCollectCampaignStarsMilestone(difficulty, milestone, stars);
}
