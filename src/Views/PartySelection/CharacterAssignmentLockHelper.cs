/*
 * Frees a character that is locked by an assignment, after asking the player.
 * ShowLockDialogAndUnassign picks the question by the character's status, for the arena or for a
 * structure, and Ask shows it. The removal itself is left to CharacterAssignmentRemover.
 */
using Game.Arena;
using Game.Characters;
using Game.Empire;
using Game.Screens.Dialogs;
using Infrastructure.Localization;
using Infrastructure.Logging;
using static Game.Wording.GameConsts.GeneralStrings;

namespace Game.PartySelection;

public sealed class CharacterAssignmentLockHelper(CharacterAssignmentRemover assignmentRemover, IEmpireManager empire, IRuzOriUIController arena)
    : ICharacterAssignmentLockHelper
{
    public bool IsLocked(ICharacter character, string currentPartyKey) => character.IsLocked(currentPartyKey);

    /// <summary>
    /// Runs onUnassigned only after the player has accepted a removal, not if the character isn't
    /// locked or the player cancels.
    /// </summary>
    public void ShowLockDialogAndUnassign(ICharacter character, string currentPartyKey, Action onUnassigned)
    {
        if (!IsLocked(character, currentPartyKey)) return;
        // A lock outside the arena is taken to come from a structure, so AssignedStructureId must
        // be set then.
        if (character.Status == CharacterWorldStatus.RuzOriArena) AskAboutArena(character, onUnassigned);
        else AskAboutStructure(character, character.AssignedStructureId!, onUnassigned);
    }

    void AskAboutArena(ICharacter character, Action onUnassigned)
    {
        var question = "HeroCard.LockSacrifice.ArenaRemove".Translate(("character", character.DisplayName));
        // The last defender is not removed here: accepting opens the arena's defence tab, and
        // onUnassigned is not called.
        if (assignmentRemover.IsLastDefender(character)) Ask(question, EditCapitalized, () => arena.ShowWithTarget(IRuzOriUIController.TabType.Defense));
        else Ask(question, Remove, (() => assignmentRemover.FromArena(character)) + onUnassigned);
    }

    void AskAboutStructure(ICharacter character, string structureId, Action onUnassigned)
    {
        // Without its structure there is nothing to ask about, so the stale assignment is cleared
        // at once and without a dialog.
        if (empire.GetOrCreateStructureManager(structureId) is not { } structure)
        {
            VududuzLogger.LogReportedErrorOnce(
                $"Character {character.DisplayName} (sid: {character.SerialId}) is assigned to structure {structureId} but no structure manager found. "
                + "Auto fixing by clearing assignment.", "assignmentLockedCharacterNoStructure");
            character.AssignedStructureId = null;
            return;
        }

        var question = "HeroCard.LockSacrifice.StructureRemove"
            .Translate(("character", character.DisplayName), ("structureName", structure.FullyQualifiedName));
        // Combined delegates run in order, so the character is already removed when onUnassigned
        // is called.
        Ask(question, Remove, (() => assignmentRemover.FromStructure(character, structureId)) + onUnassigned);
    }

    /// <summary>
    /// Only accepting has an effect; cancelling leaves the assignment as it is.
    /// </summary>
    static void Ask(string question, string yes, Action onYes) =>
        CharacterAlertDialog.LoadDialog(question, AttentionCapitalized, yes, "Cancel", CharacterAlertDialog.DialogSentiment.Positive).onAccept += onYes;
}
