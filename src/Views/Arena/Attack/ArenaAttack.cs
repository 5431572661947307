using Game.Cloud;
using Game.Completion.Actions;
using Game.Currencies;
using Game.PartySelection;
using Game.Screens.Dialogs;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Arena.Attack;

/// Starts an attack on an opponent and opens the party selection. The result is handled by ArenaResultHandler.
public sealed class ArenaAttack(
    ArenaRules rules, IInternetConnectionManager connection, IErrorDialogs errorDialogs, PartySelectionViewModel.Factory selections,
    IBattleStageFlowBottomActionsViewModelProvider actions, IProjectContextSignalBus signals)
{
    bool isPerformingAttackAction;

    /// Starts an attack on this opponent. Ignores double clicks and opponents who were already defeated. Does nothing if the player leaves before the server
    /// responds.
    public async Task Begin(BattleCardModel card, CancellationToken token)
    {
        if (isPerformingAttackAction || Record(card) is { battleResult: BattleResult.Win }) return;
        isPerformingAttackAction = true;
        try
        {
            var isSettled = !rules.Stats.IsCycleInProgress || await connection.RefreshConnectionStatusIfNeeded() && await ReportPreviousBattle(card);
            if (token.IsCancellationRequested) return;
            if (!rules.Stats.IsCycleInProgress) errorDialogs.DisplayCycleEnded();
            else if (!isSettled) errorDialogs.DisplayConnectionError(() => Begin(card, token).Forget());
            else ChooseParty(card);
        }
        finally { isPerformingAttackAction = false; }
    }

    /// Reports a previous attack on the same opponent if the server doesn't know it yet. False if that failed.
    async Task<bool> ReportPreviousBattle(BattleCardModel card)
    {
        if (Record(card) is not { requiresReporting: true, battleResult: not BattleResult.Win }) return true;
        await rules.Manager.ReportUnreportedBattles(default);
        return Record(card) is not { requiresReporting: true };
    }

    IArenaOpponentRecord? Record(BattleCardModel card) => rules.Manager.GetBattleSdo(card.id, rules.Manager.CurrentCycleId);

    void ChooseParty(BattleCardModel card)
    {
        var battle = rules.Battles.CreateBattle(card);
        var tickets = rules is TowersArenaRules ? TopPanelCurrency.TowersArenaTickets : TopPanelCurrency.RuzOriArenaTickets;
        signals.Fire(new PartySelectionSignal(
            selections.Create(battle, actions.GetViewModelForPartySelectionScreen(battle), topPanelState: new([], [tickets]))));
    }
}
