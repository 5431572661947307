namespace Game.Campaign.Locating;

/// A place in the campaign: one stage or, with -1 and no id, a whole episode.
public readonly record struct StageLocatorResult(int episodeNumber, int stageNumber, string stageId, SagaDifficulty difficulty, bool isUnlocked);
