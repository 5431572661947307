namespace Game.Talents;

public enum TalentTreeSlotState
{
    /// The talent can be bought with runes, since its tier is the next one.
    Available,
    /// The hero has this talent.
    Unlocked,
    /// The hero has another talent of this tier. It can be exchanged for diamonds.
    Unavailable,
    Locked,
    /// The talent can be selected for free, since the hero's previous talent of this tier no longer exists.
    Free,
}

public enum TalentTreeViewMode { ViewOnly, Edit }
