namespace Game.Battles.Conditions;

/// What can be said about a condition before its action has happened.
public enum StepPredictionResult { WillPass, WillFail, Unknown }
