using Game.Battles;
using Game.Campaign.Episodes;

namespace Game.Campaign;

/// How far the player has come in the campaign. Progress only grows.
public interface ISagaProgressManager
{
    SagaProgressData TutorialSagaProgressData => GetSagaProgressData(SagaDifficulty.Normal);
    SagaProgressData CalendarSagaProgressData => GetSagaProgressData(SagaDifficulty.Normal);
    SagaProgressData PartySagaProgressData => GetSagaProgressData(SagaDifficulty.Normal);

    SagaProgressData GetSagaProgressData(SagaDifficulty difficulty);

    /// In the order of the stages.
    void GetEpisodeProgresses(int episodeNumber, SagaDifficulty difficulty, List<ImmutableStageProgress> resultBuffer);
    StageProgress GetOrCreateMutableStageProgress(string stageId, SagaDifficulty difficulty);
    ImmutableStageProgress GetOrCreateStageProgress(string stageId, SagaDifficulty sagaDifficulty);

    /// The stages with exactly these stars.
    List<ImmutableStageProgress> GetAllStageProgresses(StageStars stageStar, SagaDifficulty difficulty);
    bool DidCompleteStage(string stageID, SagaDifficulty difficulty);

    /// Records a victory and opens what follows it. Saving is the caller's part.
    StageProgress HandleStageCompletion(EpisodeType episodeType, string stageId, SagaDifficulty difficulty, StageStars stageStars,
        IReadOnlyList<int>? rewardedHeroIds, StarsCollectionData? starsCollectionData, BattleCompletionStats? battleCompletionStats);

    /// The last open episode; 0 on a locked difficulty.
    int GetCurrentEpisodeNumber(EpisodeType type, SagaDifficulty difficulty);

    /// The stage of this episode that is open and not yet won.
    StageDescriptor? GetCurrentMainStageForEpisode(EpisodeType episodeType, int episodeIndex, SagaDifficulty difficulty);
    SagaProgressManager.EpisodeUnlockState GetEpisodeUnlockStateInDifficulty(EpisodeType episodeType, int episodeIndex, SagaDifficulty difficulty);

    /// A difficulty opens when nothing is left to win on the one before.
    bool IsDifficultyUnlocked(SagaDifficulty difficulty);
    bool DidVisitDifficulty(SagaDifficulty difficulty);
    SagaDifficulty GetMaxUnlockedDifficulty();
}
