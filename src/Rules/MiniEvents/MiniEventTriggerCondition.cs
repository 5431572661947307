/*
 * Names the kinds of progress that can start a mini event.
 */
namespace Game.MiniEvents;

public enum MiniEventTriggerCondition { StageCompleted = 0, PlayerLevelReached = 1, SeasonControlled = 2, FeatureUnlocked = 3, StructureLevel = 4 }
