using Game.Stages;

namespace Game.Campaign.Episodes;

/// The position of a stage in the campaign.
public sealed record StageDescriptor(string stageId, EpisodeType episodeType, int episodeNumber, int stageNumber, CampaignStageData? stageObject)
{
    public string DisplayName => $"{episodeNumber}-{stageNumber}";
}
