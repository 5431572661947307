/*
 * Lists condition targets; implicit numbering makes PlayerLevelRange 4, before the explicit 10.
 */
namespace Game.Missions;

public enum ConditionTargetCount
{
    None,
    CompletedStages,
    UncompletedStages,
    Artifacts,
    PlayerLevelRange,
    CompletedStage = 10,
    FeatureUnlocked = 14,
}
