/*
 * Keeps the character's state outside battle: its world status, its structure and its lock against
 * sacrifice. Status, structure and lock are stored in Data, while the temporary unlock and the
 * recent time live only in this object.
 */
using Infrastructure.Clocks;
using Infrastructure.Logging;

namespace Game.Characters;

public sealed partial class Character
{
    public event Action? OnWorldStatusChanged;
    public event Action? OnSacrificeLockStateChanged;

    public CharacterWorldStatus Status
    {
        get => Data.worldStatus;
        set
        {
            // Setting the same status raises no event, so moving directly from one structure to
            // another doesn't notify listeners.
            if (Data.worldStatus == value) return;
            Data.worldStatus = value;
            SafeInvoker.Run(() => OnWorldStatusChanged?.Invoke());
        }
    }

    public string? AssignedStructureId
    {
        get => Data.AssignedStructureId;
        set
        {
            Data.AssignedStructureId = value;
            Status = string.IsNullOrEmpty(value) ? CharacterWorldStatus.Reserves : CharacterWorldStatus.AssignedToStructure;
        }
    }

    public bool IsTemporarilyUnlocked { get; private set; }
    public long RecentTime { get; private set; }

    public void RecentTimeSet() => RecentTime = GameClock.Current.Now.toTimestamp();
    /// <summary>
    /// Leaves the stored lock as it is and sets only the temporary flag.
    /// </summary>
    public void UnlockTemporarily() => SetSacrificeLocked(Data.isSacrificeLocked, isTemporarilyUnlocked: true);
    /// <summary>
    /// A temporarily unlocked character becomes locked again, even though its stored lock may
    /// already be true.
    /// </summary>
    public void ToggleSacrificeLockedState() => SetSacrificeLocked(!Data.isSacrificeLocked || IsTemporarilyUnlocked);
    public void LockSacrifice() => SetSacrificeLocked(true);

    /// <summary>
    /// Callers that omit the second argument end a temporary unlock.
    /// </summary>
    void SetSacrificeLocked(bool isLocked, bool isTemporarilyUnlocked = false)
    {
        (Data.isSacrificeLocked, IsTemporarilyUnlocked) = (isLocked, isTemporarilyUnlocked);
        OnSacrificeLockStateChanged?.Invoke();
    }
}
