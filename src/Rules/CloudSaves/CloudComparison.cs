namespace Game.CloudSaves;

/// Blocked: the copy is ahead, but only a newer game can read it.
public enum CloudComparison { Kept, Replaced, Blocked }
