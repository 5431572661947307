using Game.Stages;

namespace Game.Campaign.Episodes;

/// The campaign as it was written.
public interface IEpisodeIndices
{
    IReadOnlyList<EpisodeData> Indices { get; }
    IReadOnlyDictionary<string, CampaignStageData> Stages { get; }
}

public sealed record EpisodeIndices(IReadOnlyList<EpisodeData> Indices, IReadOnlyDictionary<string, CampaignStageData> Stages) : IEpisodeIndices;
