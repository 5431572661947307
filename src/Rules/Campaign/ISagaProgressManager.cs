using Game.Battles;

namespace Game.Campaign;

/// How far the player has come in the campaign. Progress only grows.
public interface ISagaProgressManager
{
    ImmutableStageProgress GetOrCreateStageProgress(string stageId, SagaDifficulty sagaDifficulty);

    bool DidCompleteStage(string stageID, SagaDifficulty difficulty);

    /// Records a victory and opens what follows it. Saving is the caller's part.
    StageProgress HandleStageCompletion(EpisodeType episodeType, string stageId, SagaDifficulty difficulty, StageStars stageStars,
        IReadOnlyList<int>? rewardedHeroIds, StarsCollectionData? starsCollectionData, BattleCompletionStats? battleCompletionStats);
}
