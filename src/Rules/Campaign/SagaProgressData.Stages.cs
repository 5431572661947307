using Game.Campaign.Episodes;

namespace Game.Campaign;

public partial class SagaProgressData
{
    /// The player's progress on each stage, by the stage's id. If a stage has several records, this is the first one. Cached, since records are looked up
    /// very often. Records are never removed.
    readonly Dictionary<string, StageProgress> recordOfStage = [];
    int indexedCount;

    /// The player's saved progress in a campaign stage. Created on first use.
    public StageProgress GetStageProgress(string stageId)
    {
        for (; indexedCount < stageProgresses.Count; indexedCount++)
            recordOfStage.TryAdd(stageProgresses[indexedCount].StageID ?? "", stageProgresses[indexedCount]);
        if (recordOfStage.TryGetValue(stageId, out var known)) return known;
        stageProgresses.Add(new(stageId));
        return stageProgresses[^1];
    }

    /// True if the stage was won. Called for every cell of a scrolling list, so it allocates nothing.
    public bool DidCompleteStage(string stageId)
    {
        foreach (var stage in stageProgresses)
            if (stage.DidComplete && stage.StageID == stageId) return true;
        return false;
    }

    /// The number of stages of this type that the player has won or, if didComplete is false, that he hasn't won. The latter can be limited to unlocked
    /// stages. Counts only stages for which progress is saved.
    public int CountStagesProgress(IEpisodeMapLookupService stages, bool didComplete, EpisodeType episodeType, bool shouldStageBeUnlocked)
    {
        var known = stageProgresses.Where(stage => stages.GetDescriptorByStageId(stage.StageID)?.episodeType == episodeType);
        var won = known.Where(stage => stage.DidComplete).Select(stage => stage.StageID);
        return (didComplete ? won.Distinct() : known.Where(stage => stage.Unlocked || !shouldStageBeUnlocked)
            .Select(stage => stage.StageID).Except(won)).Count();
    }

    /// The last unlocked episode of this type in the campaign. Null if none is stored.
    public int? GetEpisode(EpisodeType type) => PlaceOf(type) is >= 0 and var index ? CurrentEpisodeIndexes[index].EpisodeIndex : null;

    /// Sets the last unlocked episode, but never an earlier one than before. True if it has changed.
    public bool SetCurrentEpisodeIndex(EpisodeType type, int indexToSet)
    {
        if (GetEpisode(type) >= indexToSet) return false;
        if (PlaceOf(type) is >= 0 and var index) CurrentEpisodeIndexes[index] = new(type, indexToSet);
        else CurrentEpisodeIndexes.Add(new(type, indexToSet));
        return true;
    }

    int PlaceOf(EpisodeType type) => CurrentEpisodeIndexes.FindIndex(episode => episode.EpisodeType == type);
}
