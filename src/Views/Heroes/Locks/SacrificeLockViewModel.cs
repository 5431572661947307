using Game.Arena;
using Game.Characters;
using Game.Empire;
using Game.Empire.Dialog;
using Game.Screens;
using Game.Screens.Dialogs;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;
using static Game.Wording.GameConsts.GeneralStrings;

namespace Game.Heroes.Locks;

/// Describes why a hero can't be sacrificed, and what the player can do about it: remove the lock that he has set himself, or open the arena or the building
/// where the hero is needed.
public sealed class SacrificeLockViewModel(ICharacter character, IRuzOriUIController arena,
    IEmpireManager empire, IScreensStackManager stack, IProjectContextSignalBus signals)
{
    public sealed record Question(string Text, string AcceptText, string CancelText, string Title, Action OnAccept)
    {
        public void Ask()
            => CharacterAlertDialog.LoadDialog(Text, Title, AcceptText, CancelText, CharacterAlertDialog.DialogSentiment.Positive).onAccept += OnAccept;
    }

    public sealed class Factory(IRuzOriUIController arena, IEmpireManager empire, IScreensStackManager stack, IProjectContextSignalBus signals)
    {
        public SacrificeLockViewModel Create(ICharacter character) => new(character, arena, empire, stack, signals);
    }

    public bool IsSacrificeLocked => character.IsSacrificeLocked();

    /// The question that is asked when the player clicks the lock that protects a hero from being sacrificed. Null if the building in which the hero worked
    /// no longer exists, since he is then free. If leadsToWorkers is true, the button that leads to his building also opens the list of its workers.
    public Question? ResolveChangeLockStateDialogBehavior(bool leadsToWorkers = false)
    {
        if (character.Status == CharacterWorldStatus.RuzOriArena)
            return AssignedElsewhere("HeroCard.LockSacrifice.ArenaRemove".Translate(("character", character.DisplayName)),
                () => arena.ShowWithTarget(IRuzOriUIController.TabType.Defense));
        if (character.AssignedStructureId is not [_, ..] structureId) return OwnLock();
        if (empire.GetOrCreateStructureManager(structureId) is { } structure)
            return AssignedElsewhere("HeroCard.LockSacrifice.StructureRemove".Translate(("structureName", structure.FullyQualifiedName),
                ("character", character.DisplayName)),
                () => NavigateToStructure(structure, leadsToWorkers));

        VududuzLogger.LogReportedErrorOnce(
            $"Character {character.DisplayName} (sid: {character.SerialId}) is assigned to structure {structureId} but no structure manager found. "
            + "Auto Fixing by changing the world status of the hero.", "sacrificeAssignedCharacterNoStructure");
        character.AssignedStructureId = null;
        return null;
    }

    Question OwnLock()
    {
        var (text, action) = IsSacrificeLocked
            ? ("HeroCard.LockSacrifice.ShouldUnlock".Translate(("character", character.DisplayName)), "HeroCard.LockSacrifice.Unlock".Translate())
            : ("HeroCard.LockSacrifice.ShouldLock".Translate(), "HeroCard.LockSacrifice.Lock".Translate());
        return new(text, action, "General.Back".Translate(), action, character.ToggleSacrificeLockedState);
    }

    void NavigateToStructure(IStructureManager structure, bool leadsToWorkers)
    {
        stack.CloseAllScreens();
        signals.TryFire(new FocusOnStructureInstanceSignal(structure.Instance, leadsToWorkers ? EmpireStructureDialogInfoViewMode.Overview : null,
            leadsToWorkers ? EmpireStructureMainDialogViewModel.ASSIGNMENTS_TAB_INDEX : null, shouldFocusMap: false));
    }

    static Question AssignedElsewhere(string text, Action goThere) => new(text, EditCapitalized, CancelCapitalized, AttentionCapitalized, goThere);
}
