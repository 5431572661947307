using Game.Cloud;
using Game.Completion.Actions;
using Game.Currencies;
using Game.PartySelection;
using Game.Screens.Dialogs;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Arena.Attack;

/// From the tap on an opponent to the choice of who goes. What comes after the battle is the affair of ArenaResultHandler.
public sealed class ArenaAttack(
    ArenaMode mode, IInternetConnectionManager connection, IErrorDialogs errorDialogs, PartySelectionViewModel.Factory selections,
    IBattleStageFlowBottomActionsViewModelProvider actions, IProjectContextSignalBus signals)
{
    bool isPerformingAttackAction;

    /// Tapped twice, it begins once, and never against somebody who is beaten already. Whoever has gone elsewhere before the server answers stays there.
    public async Task Begin(BattleCardModel card, CancellationToken token)
    {
        if (isPerformingAttackAction || Record(card) is { battleResult: BattleResult.Win }) return;
        isPerformingAttackAction = true;
        try
        {
            var isHeard = !mode.Stats.IsCycleInProgress || await connection.RefreshConnectionStatusIfNeeded() && await SettleEarlier(card);
            if (token.IsCancellationRequested) return;
            if (!mode.Stats.IsCycleInProgress) errorDialogs.DisplayCycleEnded();
            else if (!isHeard) errorDialogs.DisplayConnectionError(() => Begin(card, token).Forget());
            else ChooseParty(card);
        }
        finally { isPerformingAttackAction = false; }
    }

    /// An attack on the same opponent that the server hasn't heard of yet.
    async Task<bool> SettleEarlier(BattleCardModel card)
    {
        if (Record(card) is not { requiresReporting: true, battleResult: not BattleResult.Win }) return true;
        await mode.Manager.ReportUnreportedBattles(default);
        return Record(card) is not { requiresReporting: true };
    }

    IArenaBattleRecord? Record(BattleCardModel card) => mode.Manager.GetBattleSdo(card.id, mode.Manager.CurrentCycleId);

    void ChooseParty(BattleCardModel card)
    {
        var battle = mode.Battles.CreateBattle(card);
        var tickets = mode is TowersArenaMode ? TopPanelCurrency.TowersArenaTickets : TopPanelCurrency.RuzOriArenaTickets;
        signals.Fire(new PartySelectionSignal(
            selections.Create(battle, actions.GetViewModelForPartySelectionScreen(battle), topPanelState: new([], [tickets]))));
    }
}
