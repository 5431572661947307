namespace Game.Battles.Conditions;

/// The predicted result of a condition before its action.
public enum StepPredictionResult { WillPass, WillFail, Unknown }
