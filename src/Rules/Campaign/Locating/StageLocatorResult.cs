namespace Game.Campaign.Locating;

/// A place in the campaign: a stage, or a whole episode if the stage number is -1 and the id is empty.
public readonly record struct StageLocatorResult(int episodeNumber, int stageNumber, string stageId, SagaDifficulty difficulty, bool isUnlocked);
