namespace Game.Characters;

/// Where the character is while no battle runs.
public partial interface ICharacter
{
    event Action? OnWorldStatusChanged;
    event Action? OnSacrificeLockStateChanged;

    CharacterWorldStatus Status { get; set; }

    /// The building in which the character works; none sends it back to the reserves.
    string? AssignedStructureId { get; set; }

    /// When it last went into battle, in this run of the game; else 0.
    long RecentTime { get; }
    void RecentTimeSet();

    /// Unlocked until he is locked again. The save doesn't know of it, as the game may be closed in between.
    bool IsTemporarilyUnlocked { get; }
    void UnlockTemporarily();
    void ToggleSacrificeLockedState();
    void LockSacrifice();
}
