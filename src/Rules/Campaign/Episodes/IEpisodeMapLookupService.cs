/*
 * Lets callers find stages by id, by position or from a neighbouring stage. Episodes are
 * identified by type and number together, and stage numbers start at 1.
 */
namespace Game.Campaign.Episodes;

/// Finds stages of the campaign. Returns null for unknown ones.
public interface IEpisodeMapLookupService
{
    IReadOnlyDictionary<(EpisodeType Type, int Number), IReadOnlyList<StageDescriptor>> GetAllStagesInGame();
    int TotalCampaignStars { get; }
    int MaxEpisodeNumber { get; }

    /// The first matching stage, in playing order.
    StageDescriptor? FindStageInGame(Func<StageDescriptor, bool> findFunc, EpisodeType episodeType);
    StageDescriptor? GetStageInEpisode(int stageNumber, int episodeNumber, EpisodeType episodeType);
    StageDescriptor? GetDescriptorByStageId(string? stageId);
    /// <summary>
    /// Continues with the next episode after an episode's last stage, whereas GetNextStageInEpisode
    /// returns null there.
    /// </summary>
    string? GetNextStageIdInGame(string? stageId);
    StageDescriptor? GetLastStageInEpisode(EpisodeType type, int episodeNumber);
    StageDescriptor? GetFirstStageInEpisode(EpisodeType type, int episodeNumber);
    StageDescriptor? GetNextStageInEpisode(StageDescriptor currStage);
    StageDescriptor? GetPrevStageInEpisode(StageDescriptor currStage);

    /// <summary>
    /// Unknown episodes count as 0 stages and 0 stars.
    /// </summary>
    int GetStageCountForEpisode(EpisodeType episodeType, int episodeNumber);
    int GetStarCountForEpisode(EpisodeType episodeType, int episodeNumber);
    EpisodeData? GetEpisodeData(EpisodeType episodeType, int episodeNumber);
}
