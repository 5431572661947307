using Game.Stages;

namespace Game.Campaign.Episodes;

/// All episodes and stages of the campaign, as defined in the content.
public interface IEpisodeIndices
{
    IReadOnlyList<EpisodeData> Indices { get; }
    IReadOnlyDictionary<string, CampaignStageData> Stages { get; }
}

public sealed record EpisodeIndices(IReadOnlyList<EpisodeData> Indices, IReadOnlyDictionary<string, CampaignStageData> Stages) : IEpisodeIndices;
