namespace Game.Artifacts.Picking;

/// How much of a set, or of all that is shown, is selected.
public enum SelectionState { None, Partial, All }
