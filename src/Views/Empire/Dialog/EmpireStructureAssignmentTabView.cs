/*
 * Fills the dialog page on which a building's assigned heroes, and its dragon if it has a slot for
 * one, are shown as a row of cells. Build makes the cells, and a click on an open cell or on the
 * edit button leads to EditAssignments, which opens the party selection by a signal. A cell's lock
 * text carries its state through Build, Cell and Place: null means open, while any text, even an
 * empty one, means locked. Producing structures also get their production status below the row.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.Completion.Actions;
using Game.Empire.Production;
using Game.Empire.Structures;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.PartySelection;
using Game.Players;
using Game.Screens.Tooltips;
using Game.Tutorials;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Empire.Dialog;

/// The page of a building's workers or defenders. They are changed in the party selection.
public sealed class EmpireStructureAssignmentTabView(
    EmpireStructureProductionTabView production, IInfoTooltipManager tooltips, IUnlockConditionsManager unlocks, IBattleInfoCreator battles,
    IBattleStageFlowBottomActionsViewModelProvider actions, PartySelectionViewModel.Factory selections, IProjectContextSignalBus signals,
    CharacterCardOpener cards)
{
    const string BattleConfigKey = "prdc";

    public void EditAssignments(IAssignableStructureManager structure)
    {
        // The party selection works on a battle, so a faux one is made with the structure's own
        // party key, slot count and rules.
        var battle = battles.CreateFauxBattleInfoForPartySelection(BattleConfigKey, PlayerPartyKeyProvider.GetPartyKeyForStructure(structure.StructureId),
            forceDragonsSupport: structure.IsDragonSlotUnlocked, maxHeroesCount: structure.AllowedSlots,
            structure.AssignmentRulesPack, allowEmptyAssignments: true);
        // Null for structures that don't produce, which then get no summary of production
        // requirements.
        var mine = structure as IProducingStructureManager;
        signals.TryFire(new PartySelectionSignal(selections.Create(battle, actions.GetViewModelForAssignmentsPartySelection(),
            customTitle: "Empire.ProducingStructures.Workers.Selection.Title".Translate(),
            summary: mine != null ? new PartySummaryRequirementsViewModelProductionStructureImpl(mine) : null)));
    }

    internal static string HeaderKey(IStructureManager structure) => structure is IProducingStructureManager
        ? "Empire.AssignmentsTab.AssignmentSection.Header.Producing"
        : "Empire.AssignmentsTab.AssignmentSection.Header.Tower";

    internal void Build(SceneObject page, EmpireStructureMainDialogViewModel dialog)
    {
        // The page must be built for assignable structures only; for others the cast throws.
        var structure = (IAssignableStructureManager)dialog.StructureManager;
        var field = page.Field(HeaderKey(structure), height: 158);
        var edit = field.ActionButton("General.Edit", Palette.Blue, textSize: 25).TopRight(170, 58, x: -12, y: 10);
        edit.Clicked += () => EditAssignments(structure);
        if (dialog.ShouldShowAssignmentsNotification) edit.Badge("!");

        // The cells are narrower when a dragon cell has to fit into the same row.
        var (width, heroes) = (structure.IsDragonSlotVisible ? 94 : 112, structure.TeamByPlace);
        var cells = field.Row(spacing: 10).Bottom(StructureDialogElements.Width, 130, y: 12);
        var isHandWanted = dialog.WasOpenedForWorkers && heroes.Count == 0;
        for (var index = 0; index < IPlayer.PARTY_MAX_SIZE; index++)
        {
            // Heroes are looked up by place, so a gap in the team stays a free cell. With 3
            // allowed slots, indexes 0 to 2 are open and those from 3 on are locked.
            var cell = Cell(cells, structure, heroes.GetValueOrDefault(index), width, index < structure.AllowedSlots ? null : LockText(structure, index));
            if (index == 0 && isHandWanted) cell.PointingHand();
        }
        // The fallback to an empty text matters: a null from the tooltip lookup would make the
        // locked dragon cell look and act open.
        if (structure.IsDragonSlotVisible)
            Cell(cells, structure, structure.AssignedDragon, width,
                structure.IsDragonSlotUnlocked ? null : unlocks.LockedFeatureTooltipText(UnlockItemType.Dragons) ?? "");

        if (structure is IProducingStructureManager mine) production.Status(page, mine, dialog);
    }

    /// <summary>
    /// Without a positive unlock level the text is empty, so the cell shows a lock without a level.
    /// </summary>
    static string LockText(IAssignableStructureManager structure, int index) =>
        structure.GetLockLevelForSlot(index) is > 0 and var level ? "Empire.Assignments.LockedCell.Label".Translate(("unlockLevel", level)) : "";

    Button Cell(ISceneElement row, IAssignableStructureManager structure, ICharacter? character, float width, string? lockText)
    {
        // A locked cell is drawn as locked even if a character is assigned to that place.
        var button = character != null && lockText == null ? row.HeroCell(character, width).Named().Button : Place(row, width, lockText);
        button.Clicked += () =>
        {
            if (lockText == null) EditAssignments(structure);
            else tooltips.ShowTooltipUsingPayload(new(button.Object, new() { Title = "General.Locked".Translate(), Description = lockText }));
        };
        // A dragon's card is opened alone, a hero's together with the assigned team.
        if (button is LongPressButton held) held.LongPressed += () => cards.Show(character!, character!.IsDragon ? [character] : [.. structure.AssignedTeam]);
        return button;
    }

    static Button Place(ISceneElement row, float width, string? lockText)
    {
        // The height follows from the width: 112 gives about 128, which just fits the row height
        // of 130.
        var place = row.Paint(new RowBackground(lockText == null ? RowState.Done : RowState.Locked)).Center(width, width * 1.14f);
        place.Object.Name = lockText == null ? "FreePlace" : "LockedPlace";
        place.Icon(lockText == null ? "plus" : "lock", width * .46f).Move(y: lockText == null ? 3 : 16);
        if (lockText != null) place.Text(lockText, TextStyles.Bright(20)).AutoSize(12).Bottom(width - 14, 30, y: 14);
        return place.Clickable();
    }
}
