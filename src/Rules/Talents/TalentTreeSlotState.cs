namespace Game.Talents;

public enum TalentTreeSlotState
{
    /// Its tier is the next: runes buy it.
    Available,
    /// The hero has it.
    Unlocked,
    /// He has another of its tier: diamonds exchange them.
    Unavailable,
    Locked,
    /// What he had chosen in its tier is no longer offered: it costs nothing.
    Free,
}

public enum TalentTreeViewMode { ViewOnly, Edit }
