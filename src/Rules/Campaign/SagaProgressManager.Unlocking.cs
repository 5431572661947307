/*
 * Keeps the campaign moving: opens the next stage, episode or difficulty, either after a victory
 * or when the saved progress has nothing left to play. HandleStageCompletion enters through
 * UnlockWhatFollows, and Initialize through UnlockStagesAndEpisodesAsNeeded once the player is
 * ready. Both end in Unlock, directly or through UnlockEpisode, which also records the current
 * episode and is the only place in the class that saves.
 */
namespace Game.Campaign;

public sealed partial class SagaProgressManager
{
    /// Unlocks the first stage of a new game, and stages added by an update for players who had won all previous ones.
    public void UnlockStagesAndEpisodesAsNeeded()
    {
        const EpisodeType story = EpisodeType.Story;
        foreach (var difficulty in SagaDifficultyExtensions.SortedDifficulties.TakeWhile(IsDifficultyUnlocked))
        {
            // A null current stage means that a locked stage comes first, or that nothing is left
            // to win. If stages 1 to 5 are won and a locked stage 6 was added, stage 6 is unlocked
            // here.
            var episode = GetCurrentEpisodeNumber(story, difficulty);
            if (GetCurrentMainStageForEpisode(story, episode, difficulty) != null) continue;
            if (DidCompleteEpisode(story, episode, difficulty)) UnlockEpisodeIfPossible(story, difficulty, episode + 1);
            else if (StagesOf(story, episode).FirstOrDefault(stage => !DidCompleteStage(stage.stageId, difficulty)) is { stageNumber: > 1 } unwon)
                Unlock(unwon.stageId, difficulty);
            else UnlockEpisodeIfPossible(story, difficulty, episode);
        }
    }

    void UnlockWhatFollows(EpisodeType type, string stageId, SagaDifficulty difficulty)
    {
        // An unknown stage ID unlocks nothing.
        if (stages.GetDescriptorByStageId(stageId) is not { } stage) return;
        if (stages.GetNextStageInEpisode(stage) is { } next) Unlock(next.stageId, difficulty);
        else UnlockEpisodeIfPossible(type, difficulty, stage.episodeNumber + 1);
    }

    /// Unlocks the next episode, or after the last one the next difficulty.
    void UnlockEpisodeIfPossible(EpisodeType type, SagaDifficulty difficulty, int episode)
    {
        // On the hardest difficulty Next gives null, so nothing follows its last episode.
        if (stages.GetEpisodeData(type, episode) is { IsAvailable: true }) UnlockEpisode(type, difficulty, episode);
        else if (difficulty.Next() is { } harder) UnlockEpisode(type, harder, 1);
    }

    void UnlockEpisode(EpisodeType type, SagaDifficulty difficulty, int episode)
    {
        if (StagesOf(type, episode) is [var first, ..]) Unlock(first.stageId, difficulty);
        // The first stage is unlocked before this save, which happens only if
        // SetCurrentEpisodeIndex returns true.
        if (GetSagaProgressData(difficulty).SetCurrentEpisodeIndex(type, episode)) saves.Save();
    }

    void Unlock(string stageId, SagaDifficulty difficulty) => GetOrCreateMutableStageProgress(stageId, difficulty).MarkAsUnlocked();
}
