namespace Game.Characters;

/// The part that tells where the character is outside of battle.
public partial interface ICharacter
{
    event Action? OnWorldStatusChanged;
    event Action? OnSacrificeLockStateChanged;

    CharacterWorldStatus Status { get; set; }

    /// The building in which the character works. Setting null sends it back to the reserves.
    string? AssignedStructureId { get; set; }

    /// When the character last fought since the game was started. 0 if it hasn't.
    long RecentTime { get; }
    void RecentTimeSet();

    /// Unlocked until he is locked again. The save doesn't know of it, as the game may be closed in between.
    bool IsTemporarilyUnlocked { get; }
    void UnlockTemporarily();
    void ToggleSacrificeLockedState();
    void LockSacrifice();
}
