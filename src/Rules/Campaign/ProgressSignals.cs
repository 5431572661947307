namespace Game.Campaign;

public readonly record struct CampaignStageCompletedSignal(string stageId, SagaDifficulty sagaDifficulty, bool isFirstTime, StageStars stars);

public readonly record struct SagaDifficultyChangedSignal(SagaDifficulty newDifficulty);

/// Fired when the player selects an unlocked difficulty of the campaign for the first time.
public sealed record DifficultyMarkedVisitedSignal(SagaDifficulty Difficulty);

public readonly record struct FeatureUnlockedSignal(UnlockItemType Feature);
