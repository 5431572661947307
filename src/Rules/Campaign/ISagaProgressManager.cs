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

    /// Fills the buffer with the progress of all stages of an episode, in order.
    void GetEpisodeProgresses(int episodeNumber, SagaDifficulty difficulty, List<ImmutableStageProgress> resultBuffer);
    StageProgress GetOrCreateMutableStageProgress(string stageId, SagaDifficulty difficulty);
    ImmutableStageProgress GetOrCreateStageProgress(string stageId, SagaDifficulty sagaDifficulty);

    /// The stages that have exactly this rating.
    List<ImmutableStageProgress> GetAllStageProgresses(StageStars stageStar, SagaDifficulty difficulty);
    bool DidCompleteStage(string stageID, SagaDifficulty difficulty);

    /// Records a victory in the campaign and unlocks the stages that follow. The caller must save the game.
    StageProgress HandleStageCompletion(EpisodeType episodeType, string stageId, SagaDifficulty difficulty, StageStars stageStars,
        IReadOnlyList<int>? rewardedHeroIds, StarsCollectionData? starsCollectionData, BattleCompletionStats? battleCompletionStats);

    /// The last unlocked episode. 0 on a locked difficulty.
    int GetCurrentEpisodeNumber(EpisodeType type, SagaDifficulty difficulty);

    /// The stage of this episode that is unlocked but not won yet. Null if there is none.
    StageDescriptor? GetCurrentMainStageForEpisode(EpisodeType episodeType, int episodeIndex, SagaDifficulty difficulty);
    SagaProgressManager.EpisodeUnlockState GetEpisodeUnlockStateInDifficulty(EpisodeType episodeType, int episodeIndex, SagaDifficulty difficulty);

    /// True if the difficulty is unlocked, which requires all stages of the previous one to be won.
    bool IsDifficultyUnlocked(SagaDifficulty difficulty);
    bool DidVisitDifficulty(SagaDifficulty difficulty);
    SagaDifficulty GetMaxUnlockedDifficulty();
}
