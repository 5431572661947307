/*
 * Builds the episode and stage names for the user properties set here and for the battle
 * parameters of CampaignStageDataAnalyticsExtractor, so that both reports use the same spelling.
 */
using Game.Analytics;
using Game.Campaign.Episodes;

namespace Game.Campaign;

public static class CampaignAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        /// Reports to analytics which stage the player must win next.
        public void RefreshEpisodeProperties(StageDescriptor stage, SagaDifficulty difficulty)
        {
            analytics.UpdateUserProperty("CurrEpisode", EpisodeName(stage));
            analytics.UpdateUserProperty("CurrStage", StageName(stage));
            analytics.UpdateUserProperty("CurrDifficulty", $"{difficulty}");
        }
    }

    internal static string EpisodeName(StageDescriptor stage) => $"Episode {stage.episodeNumber:D2}";

    /// <summary>
    /// D2 pads to at least two digits: episode 3 with stage 12 gives "Stage 03-12".
    /// </summary>
    internal static string StageName(StageDescriptor stage) => $"Stage {stage.episodeNumber:D2}-{stage.stageNumber:D2}";
}
