using Game.Characters;

namespace Game.PartySelection;

/// For whoever chooses a party, and meets a character who works elsewhere.
public interface ICharacterAssignmentLockHelper
{
    bool IsLocked(ICharacter character, string currentPartyKey);

    /// Calls back when the player has set the character free.
    void ShowLockDialogAndUnassign(ICharacter character, string currentPartyKey, Action onUnassigned);
}
