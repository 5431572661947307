/*
 * Names the kinds of unlock condition, whose numeric values are serialized.
 */
namespace Game.Summons;

public enum UnlockConditionType { None, StageCompleted, FeatureUnlocked }
