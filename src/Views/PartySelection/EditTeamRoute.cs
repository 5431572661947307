/*
 * Turns a finished battle into a new party selection: it copies the battle, empties the local
 * player's party, lets the factory create a view model from the copy, and fires it in a
 * PartySelectionSignal, which PartySelectionUIController answers by showing the screen.
 */
using Game.Battles.Starts;
using Game.Completion.Actions;
using Game.Dungeons;
using Game.Screens.Routing;
using Game.Stages;
using Infrastructure.Signals;

namespace Game.PartySelection;

/// Opens the party selection from a battle's result. The party is loaded from the save.
sealed class EditTeamRoute(
    IBattleInfoCreator battles, IBattleStageFlowBottomActionsViewModelProvider rows,
    PartySelectionViewModel.Factory selections, IProjectContextSignalBus signals)
    : IRoute<EditTeamRequestedSignal>
{
    public Task Open(EditTeamRequestedSignal signal)
    {
        var battle = battles.CreateFreshCopy(signal.Fought);
        if (battle.StageData is RovuvodeStageData { RovuvodeCategory: RovuvodeCategory.SeasonalBoss }) battle.PartyKeyPreset = null;
        battle.localPlayer!.SetParty([]);
        battle.PlayerPartyChanged();
        var selection = selections.Create(battle, rows.GetViewModelForPartySelectionScreen(battle));
        // Toggle would take out a friend whom the saved party already contains, so only the
        // missing ones are toggled. A null Joining adds nobody.
        foreach (var friend in signal.Joining ?? [])
            if (!selection.Draft.IsCharacterSelected(friend)) selection.Draft.Toggle(friend);
        signals.Fire(new PartySelectionSignal(selection));
        return Task.CompletedTask;
    }
}
