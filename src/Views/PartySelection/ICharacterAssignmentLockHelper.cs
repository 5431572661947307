using Game.Characters;

namespace Game.PartySelection;

/// Handles characters in the party selection who are already assigned to the arena's defense party or to a building.
public interface ICharacterAssignmentLockHelper
{
    bool IsLocked(ICharacter character, string currentPartyKey);

    /// Asks whether to remove the character from the arena's defense party or the building to which he is assigned. onUnassigned is called when that is done.
    void ShowLockDialogAndUnassign(ICharacter character, string currentPartyKey, Action onUnassigned);
}
