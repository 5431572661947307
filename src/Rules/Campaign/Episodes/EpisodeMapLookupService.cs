/*
 * Answers questions about the campaign's order from indexes that the constructor fills once. Both
 * dictionaries hold the same descriptors, one by stage id and one by episode. They cover just the
 * available episodes that have stages, while GetEpisodeData searches the whole list. Moves within
 * an episode all go through GetStageInEpisode, which does the bounds check.
 */
using Infrastructure.Logging;

namespace Game.Campaign.Episodes;

public sealed class EpisodeMapLookupService : IEpisodeMapLookupService
{
    const int STARS_PER_STAGE = 3;

    readonly IReadOnlyList<EpisodeData> episodes;
    readonly Dictionary<string, StageDescriptor> stageIdToStageDescriptor = [];
    readonly Dictionary<(EpisodeType Type, int Number), IReadOnlyList<StageDescriptor>> episodeStages = [];

    public EpisodeMapLookupService(IEpisodeIndices campaign)
    {
        episodes = campaign.Indices;
        // Episodes without stages are left out, because GetLastStageInEpisode takes the last
        // element of the list.
        foreach (var episode in episodes.Where(episode => episode is { IsAvailable: true, stagesAmount: > 0 }))
        {
            MaxEpisodeNumber = Math.Max(MaxEpisodeNumber, episode.episodeNumber);
            var stages = new List<StageDescriptor>(episode.stagesAmount);
            // The list is registered while empty and filled below. A second episode with the same
            // type and number is skipped before its stars are counted.
            if (!episodeStages.TryAdd((episode.episodeType, episode.episodeNumber), stages)) continue;
            TotalCampaignStars += STARS_PER_STAGE * episode.stagesAmount;
            for (var number = 1; number <= episode.stagesAmount; number++)
            {
                var id = episode.GetStageAddress(number);
                // The descriptor exists even if the content has no such stage; its stageObject is
                // then null.
                var stage = new StageDescriptor(id, episode.episodeType, episode.episodeNumber, number, campaign.Stages.GetValueOrDefault(id));
                if (stageIdToStageDescriptor.TryAdd(id, stage)) stages.Add(stage);
            }
        }
    }

    public int TotalCampaignStars { get; }
    public int MaxEpisodeNumber { get; }

    public IReadOnlyDictionary<(EpisodeType Type, int Number), IReadOnlyList<StageDescriptor>> GetAllStagesInGame() => episodeStages;

    /// <summary>
    /// The dictionary promises no order, so episodes are sorted by number to make the first match
    /// the earliest one.
    /// </summary>
    public StageDescriptor? FindStageInGame(Func<StageDescriptor, bool> findFunc, EpisodeType episodeType) => episodeStages
        .Where(episode => episode.Key.Type == episodeType)
        .OrderBy(episode => episode.Key.Number)
        .SelectMany(episode => episode.Value)
        .FirstOrDefault(findFunc);

    /// <summary>
    /// Stage numbers start at 1. A number outside the episode quietly gives null, which the next
    /// and previous lookups rely on; only an unknown episode is logged.
    /// </summary>
    public StageDescriptor? GetStageInEpisode(int stageNumber, int episodeNumber, EpisodeType episodeType)
    {
        if (episodeStages.TryGetValue((episodeType, episodeNumber), out var stages)) return stages.ElementAtOrDefault(stageNumber - 1);
        VududuzLogger.LogError($"Episode {episodeType} {episodeNumber} is not available");
        return null;
    }

    /// <summary>
    /// The check is needed because a dictionary lookup throws on a null key.
    /// </summary>
    public StageDescriptor? GetDescriptorByStageId(string? stageId) => stageId == null ? null : stageIdToStageDescriptor.GetValueOrDefault(stageId);

    public string? GetNextStageIdInGame(string? stageId)
    {
        if (GetDescriptorByStageId(stageId) is not { } stage) return null;
        // After stage 12 of 12, number 13 gives null and the first stage of the following episode
        // is taken. That episode is looked up directly, so reaching the campaign's end logs no
        // error. A gap in the episode numbers also ends the search.
        var next = GetNextStageInEpisode(stage)
            ?? episodeStages.GetValueOrDefault((stage.episodeType, stage.episodeNumber + 1))?.FirstOrDefault();
        return next?.stageId;
    }

    public StageDescriptor? GetLastStageInEpisode(EpisodeType type, int episodeNumber)
    {
        if (episodeStages.TryGetValue((type, episodeNumber), out var stages)) return stages[^1];
        VududuzLogger.LogError($"Episode {type} {episodeNumber} not found");
        return null;
    }

    public StageDescriptor? GetFirstStageInEpisode(EpisodeType type, int episodeNumber) => GetStageInEpisode(1, episodeNumber, type);

    public StageDescriptor? GetNextStageInEpisode(StageDescriptor currStage) =>
        GetStageInEpisode(currStage.stageNumber + 1, currStage.episodeNumber, currStage.episodeType);

    /// <summary>
    /// For stage 1 this asks for number 0, which gives null.
    /// </summary>
    public StageDescriptor? GetPrevStageInEpisode(StageDescriptor currStage) =>
        GetStageInEpisode(currStage.stageNumber - 1, currStage.episodeNumber, currStage.episodeType);

    /// <summary>
    /// Gives 0 for an unknown episode without logging, so the star count is 0 as well.
    /// </summary>
    public int GetStageCountForEpisode(EpisodeType episodeType, int episodeNumber) =>
        episodeStages.GetValueOrDefault((episodeType, episodeNumber))?.Count ?? 0;

    public int GetStarCountForEpisode(EpisodeType episodeType, int episodeNumber) => STARS_PER_STAGE * GetStageCountForEpisode(episodeType, episodeNumber);

    /// <summary>
    /// Also finds episodes that aren't available, unlike the stage lookups.
    /// </summary>
    public EpisodeData? GetEpisodeData(EpisodeType episodeType, int episodeNumber) =>
        episodes.FirstOrDefault(episode => episode.episodeType == episodeType && episode.episodeNumber == episodeNumber);
}
