/*
 * Adds reports about collected campaign prizes to the analytics manager. Difficulties are sent by
 * enum name, so renaming one changes the reported data.
 */
using Game.Analytics;

namespace Game.Campaign.Prizes;

public static class CampaignPrizeAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportCollectCampaignStarsMilestone(SagaDifficulty difficulty, int milestone, int stars) =>
            analytics.Report("CollectCampaignStarsMilestone", ("Difficulty", $"{difficulty}"), ("Milestone", milestone), ("Stars", stars));

        // The episode is padded to two digits: 3 becomes "Episode 03".
        public void ReportBlitzSliderEndGoalCollected(int episode, SagaDifficulty difficulty) =>
            analytics.Report("CollectBlitzVictory", ("Episode", $"Episode {episode:D2}"), ("Difficulty", $"{difficulty}"));
    }
}
