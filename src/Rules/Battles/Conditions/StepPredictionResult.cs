namespace Game.Battles.Conditions;

/// The result of an ability's condition, as far as it can be predicted before the ability is used.
public enum StepPredictionResult { WillPass, WillFail, Unknown }
