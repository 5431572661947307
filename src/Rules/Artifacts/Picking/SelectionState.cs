namespace Game.Artifacts.Picking;

/// How much of a set, or of the whole list, is selected.
public enum SelectionState { None, Partial, All }
