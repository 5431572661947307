namespace Game.Artifacts.Picking;

/// How many artifacts of a set, or of the whole list, are selected.
public enum SelectionState { None, Partial, All }
