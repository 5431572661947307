namespace Game.Characters;

/// The part that tells where the character is outside of battle.
public partial interface ICharacter
{
    event Action? OnWorldStatusChanged;
    event Action? OnSacrificeLockStateChanged;

    CharacterWorldStatus Status { get; set; }

    /// The building in which the character works. Setting null moves the character to the reserves, the list of heroes outside of the party.
    string? AssignedStructureId { get; set; }

    /// The timestamp of the character's last battle since the game was started. 0 if there was none.
    long RecentTime { get; }
    void RecentTimeSet();

    /// True while the player has temporarily allowed a protected character to be sacrificed. This isn't saved, so the protection is kept if the game is
    /// closed in between.
    bool IsTemporarilyUnlocked { get; }
    void UnlockTemporarily();
    void ToggleSacrificeLockedState();
    void LockSacrifice();
}
