using Game.Stages;

namespace Game.Campaign.Episodes;

/// Where a stage stands in the campaign.
public sealed record StageDescriptor(string stageId, EpisodeType episodeType, int episodeNumber, int stageNumber, CampaignStageData? stageObject)
{
    public string DisplayName => $"{episodeNumber}-{stageNumber}";
}
