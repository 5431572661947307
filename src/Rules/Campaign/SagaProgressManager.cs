using Game.Battles;
using Game.Campaign.Episodes;
using Game.Players;

namespace Game.Campaign;

public sealed class SagaProgressManager(ILocalPlayerProvider players, IEpisodeMapLookupService stages) : ISagaProgressManager
{
    public ImmutableStageProgress GetOrCreateStageProgress(string stageId, SagaDifficulty sagaDifficulty) => Saga(sagaDifficulty).GetStageProgress(stageId);

    public bool DidCompleteStage(string stageID, SagaDifficulty difficulty) => Saga(difficulty).DidCompleteStage(stageID);

    public StageProgress HandleStageCompletion(EpisodeType episodeType, string stageId, SagaDifficulty difficulty, StageStars stageStars,
        IReadOnlyList<int>? rewardedHeroIds, StarsCollectionData? starsCollectionData, BattleCompletionStats? battleCompletionStats)
    {
        var progress = Saga(difficulty).GetStageProgress(stageId);
        starsCollectionData?.starsCollected += Math.Max(0, stageStars.ActualValue() - progress.stageStars.ActualValue());
        progress.MarkAsUnlocked();
        progress.MarkAsCompleted(stageStars, rewardedHeroIds);
        if (battleCompletionStats is { } stats) progress.UpdateTopBattleCompletionStats(stats);

        if (stages.GetDescriptorByStageId(stages.GetNextStageIdInGame(stageId)) is { } next) Unlock(next, difficulty);
        else if (stages.GetDescriptorByStageId(stageId) != null && Enum.IsDefined(difficulty + 1)) Unlock(stages.GetFirstStageInEpisode(episodeType, 1)!, difficulty + 1);
        return progress;
    }

    SagaProgressData Saga(SagaDifficulty difficulty) => players.LocalPlayer!.data.GetSagaProgressData(difficulty);

    void Unlock(StageDescriptor stage, SagaDifficulty difficulty)
    {
        var saga = Saga(difficulty);
        saga.GetStageProgress(stage.stageId).MarkAsUnlocked();
        if (saga.CurrentEpisodeIndexes.Exists(episode => episode.EpisodeType == stage.episodeType && episode.EpisodeIndex >= stage.episodeNumber)) return;
        saga.CurrentEpisodeIndexes.RemoveAll(episode => episode.EpisodeType == stage.episodeType);
        saga.CurrentEpisodeIndexes.Add(new(stage.episodeType, stage.episodeNumber));
    }
}
