using Game.Battles;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Completion.Actions;
using Game.Currencies;
using Game.Empire;
using Game.PartySelection;
using Game.Screens.Dialogs;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Arena.Defense;

/// Lets the player choose his defenders: a separate party in the arena, or the heroes in the day's tower.
public sealed class DefensePartySelectionOpener(
    IArenaDefenseParty defense, IBattleInfoCreator battles, IUnlockConditionsManager unlocks, IBattleStageFlowBottomActionsViewModelProvider actions,
    PartySelectionViewModel.Factory selections, IProjectContextSignalBus signals)
{
    const string StructureConfigKey = "prdc";

    public bool CanSelectDragon => unlocks.IsUnlocked(UnlockItemType.Dragons);

    /// Asks the player to choose the heroes who defend him in the arena, since he can't attack others without having any. If he agrees, opens the defence
    /// page and the party selection.
    public void AskForDefense() => CharacterAlertDialog.LoadDialog(
        "Arena.NoDefenseTeamMessage".Translate(), "Arena.NoDefenceTeamTitle".Translate(), GameConsts.GeneralStrings.EditCapitalized,
        GameConsts.GeneralStrings.CancelCapitalized, CharacterAlertDialog.DialogSentiment.Positive).onAccept += () =>
        {
            signals.TryFire(new ShowArenaTabSignal(IRuzOriUIController.TabType.Defense));
            EditPartyClickedHandler();
        };

    /// Opens the selection of the party that defends the player in the arena. In the raids arena, this party defends a tower of the kingdom; if that isn't
    /// built yet, shows its building site instead.
    public void EditPartyClickedHandler()
    {
        if (defense is TowersArenaDefenseParty { BuildingSite: { } site })
            signals.TryFire(new FocusOnStructureInstanceSignal(site, guidanceType: StructureGuidanceType.Upgrade));
        if (CreateSelection() is not { } selection) return;
        var tickets = defense is TowersArenaDefenseParty ? TopPanelCurrency.TowersArenaTickets : TopPanelCurrency.RuzOriArenaTickets;
        signals.TryFire(new PartySelectionSignal(selections.Create(selection, actions.GetViewModelForAssignmentsPartySelection(),
            topPanelState: new([], [tickets, TopPanelCurrency.Diamond]) { IsEnergyTypeDynamic = false }, customTitle: "Arena.EditDefenseTitle".Translate())));
    }

    BattleInfo? CreateSelection() => defense switch
    {
        TowersArenaDefenseParty { Tower: { } tower } =>
            battles.CreateFauxBattleInfoForPartySelection(StructureConfigKey, PlayerPartyKeyProvider.GetPartyKeyForStructure(tower.StructureId),
            forceDragonsSupport: CanSelectDragon, tower.AllowedSlots, tower.AssignmentRulesPack, allowEmptyAssignments: true),
        ArenaDefenseParty => battles.CreateFauxBattleInfoForPartySelection(PermanentPartyKeys.ARENA_DEFENCE, PermanentPartyKeys.ARENA_DEFENCE,
            forceDragonsSupport: true),
        _ => null,
    };
}

/// Switches the arena screen to another page.
public readonly record struct ShowArenaTabSignal(IRuzOriUIController.TabType Tab);
