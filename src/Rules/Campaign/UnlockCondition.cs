namespace Game.Campaign;

/// The stage whose first victory unlocks a feature.
public sealed record UnlockCondition(string StageId, SagaDifficulty SagaDifficulty = SagaDifficulty.Normal, bool ShouldShowPopup = true);
