using Game.Players;
using Game.Players.Levels;
using Game.StaticData;

namespace Game.Campaign;

public sealed class UnlockConditionsManager(
    ILocalPlayerProvider players, IPLayerProgressionConfigProvider levels, IGameStaticDataContainer content) : IUnlockConditionsManager
{
    public bool IsUnlocked(UnlockItemType unlockItemType)
    {
        if (players.LocalPlayer is not { } player) return false;
        if (levels.GetAllLevelConfigs().LastOrDefault(config => config.Benefits.UnlockedFeatures.Contains(unlockItemType)) is { Level: var level })
            return player.Level >= level;
        return StageThatOpens(unlockItemType) is { } stage && player.data.GetSagaProgressData(stage.Difficulty).DidCompleteStage(stage.Id);
    }

    (string Id, SagaDifficulty Difficulty)? StageThatOpens(UnlockItemType unlockItemType) => unlockItemType switch
    {
        UnlockItemType.PillarsOfPower => (content.Milestones.RuzOriArenaUnlockStage, SagaDifficulty.Normal),
        UnlockItemType.AscensionAltar => (content.Milestones.AscensionAltarUnlockStage, SagaDifficulty.Normal),
        UnlockItemType.TrainingGrounds => (content.Milestones.TrainingGroundsUnlockStage, SagaDifficulty.Normal),
        UnlockItemType.BlitzCompletion => (content.Milestones.BlitzCompletionUnlockStage, SagaDifficulty.Normal),
        UnlockItemType.RankUpAltar => (content.Milestones.RankUpAltarUnlockStage, SagaDifficulty.Normal),
        UnlockItemType.SagaDifficulty2 => (content.Milestones.SagaDifficultyUnlockStage, SagaDifficulty.Normal),
        UnlockItemType.SagaDifficulty3 => (content.Milestones.SagaDifficultyUnlockStage, SagaDifficulty.Hard),
        UnlockItemType.SagaDifficulty4 => (content.Milestones.SagaDifficultyUnlockStage, SagaDifficulty.Brutal),
        UnlockItemType.Seasons => (content.Milestones.SeasonUnlockStage, SagaDifficulty.Normal),
        UnlockItemType.QuestProgressNotifications => (content.Milestones.QuestProgressNotificationsUnlockStageId, SagaDifficulty.Normal),
        _ => null,
    };
}
