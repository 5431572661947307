using Game.Stages;

namespace Game.Campaign.Episodes;

/// The position of a stage in the campaign: its episode and its number there. stageObject is null if the content doesn't define the stage.
public sealed record StageDescriptor(string stageId, EpisodeType episodeType, int episodeNumber, int stageNumber, CampaignStageData? stageObject)
{
    public string DisplayName => $"{episodeNumber}-{stageNumber}";
}
