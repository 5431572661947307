namespace Game.Campaign;

public partial class SagaProgressData
{
    /// Comes into being when it is first asked for.
    public StageProgress GetStageProgress(string stageId)
    {
        if (stageProgresses.Find(stage => stage.StageID == stageId) is { } known) return known;
        stageProgresses.Add(new(stageId));
        return stageProgresses[^1];
    }

    public bool DidCompleteStage(string stageId) => stageProgresses.Exists(stage => stage.StageID == stageId && stage.DidComplete);

    public void SetEpisode(EpisodeType type, int number)
    {
        var place = CurrentEpisodeIndexes.FindIndex(episode => episode.EpisodeType == type);
        if (place >= 0) CurrentEpisodeIndexes[place] = new(type, number);
    }
}
