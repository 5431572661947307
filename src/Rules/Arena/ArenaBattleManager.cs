/*
 * Takes an arena battle from the opponent's card to its settled score. CreateBattle builds the
 * battle, BeginBattle marks its saved record as due for reporting, HandleBattleEvent writes the
 * result into that record, and EndBattle has the records reported and returns the outcome for
 * display. The record, found by card id and cycle id, links these steps, so they must run in this
 * order. A battle whose cycle is no longer the current one is removed instead of scored.
 */
using Game.Battles;
using Game.Battles.Results;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.Missions;
using Game.Players;
using Game.Players.Energy;
using Game.Saves;
using Game.Stages;
using Infrastructure.Clocks;
using Infrastructure.Diagnostics;
using Infrastructure.Localization;

namespace Game.Arena;

/// Starts arena battles. A battle is saved when it begins, and counts as lost if the game is closed before its end.
sealed class ArenaBattleManager : IArenaBattleManager, IBattleEvent
{
    readonly ArenaRules rules;
    readonly IBattleInfoCreator battleInfoCreator;
    readonly IBattleStarter battleStarter;
    readonly ICharacterFactory characters;
    readonly IPlayerSideQuestManager missions;
    readonly IEnergyManagerProvider energy;
    readonly ISaveGameService saves;
    readonly ITimeProvider clock;
    readonly IBattleStageAnalyticsManager analytics;

    public ArenaBattleManager(
        ArenaRules rules, IBattleInfoCreator battleInfoCreator, IBattleStarter battleStarter, ICharacterFactory characters,
        IPlayerSideQuestManager missions, IEnergyManagerProvider energy, ISaveGameService saves, ITimeProvider clock, IBattleStageAnalyticsManager analytics,
        IBattleCompletedHandler battleCompletedHandler)
    {
        (this.rules, this.battleInfoCreator, this.battleStarter, this.characters) = (rules, battleInfoCreator, battleStarter, characters);
        (this.missions, this.energy, this.saves, this.clock, this.analytics) = (missions, energy, saves, clock, analytics);
        // Without this subscription HandleBattleEvent isn't called, and the record never gets its
        // result.
        battleCompletedHandler.SubscribeBattleEvent(this);
    }

    public int Priority => 1;

    /// <summary>
    /// The enemy's dragon and statuses come from the card. BeginBattle and the later steps get the
    /// card back from the battle through rules.CardOf.
    /// </summary>
    public BattleInfo CreateBattle(BattleCardModel card) =>
        battleInfoCreator.CreateBattleInfo(rules.Describe(card, new(rules.CreateStage(card, characters), SagaDifficulty.Normal)
        {
            autoBattleButtonState = ButtonState.Enabled,
            battleTitle = "Playmode.Arena".Translate(),
            enemyDragon = card.dragon,
            enemyPillarsStatuses = card.characterGlobalStatuses,
        }));

    /// <summary>
    /// Returns false if the battle has no arena card or couldn't be started.
    /// </summary>
    public bool BeginBattle(BattleInfo battleInfo)
    {
        if (rules.CardOf(battleInfo) is not { } card) return false;
        using var _ = saves.BeginTransaction();
        // The cycle is that of the battle, which may differ from the manager's current one if the
        // week changed after the card was made.
        var (syncManager, cycleId) = (rules.ManagerService, rules.CycleOf(battleInfo));
        // the opponents were refreshed meanwhile
        if (cycleId == syncManager.CurrentCycleId && syncManager.GetBattleSdo(card.id, cycleId) == null) syncManager.OpenCurrentCycle()?.Add(card);
        var record = syncManager.GetBattleSdo(card.id, cycleId);
        // Kept because Mark overwrites both, and a failed start has to put them back.
        var (formerResult, formerEnd) = (record?.battleResult ?? BattleResult.None, record?.endTime ?? 0);
        // Done before the start, so that the record is already due for reporting if the game
        // closes during the battle.
        if (record != null) Mark(record, battleInfo);
        rules.ManagerService.TakePayment(cycleId, card.id);        // discards the reward of an earlier attack on the same opponent
        rules.ManagerService.CurrentBattleId = card.id;
        if (battleStarter.StartBattle(battleInfo)) return true;

        rules.ManagerService.CurrentBattleId = null;
        // Nothing was fought, so the record must not be reported, and an earlier result on the
        // same opponent shows again.
        if (record != null) (record.requiresReporting, record.battleResult, record.endTime) = (false, formerResult, formerEnd);
        return false;
    }

    /// Saves the outcome of an arena battle together with everything else that the battle has changed.
    public void HandleBattleEvent(BattleInfoResult result, BattleInfo battleInfo)
    {
        if (rules.CardOf(battleInfo) is not { } card) return;
        rules.ManagerService.CurrentBattleId = null;
        if (ResultOf(result) != BattleResult.None)
            analytics.ReportStageEnded(battleInfo, result, attemptsCount: null, didCompleteBefore: null);
        var cycleId = rules.CycleOf(battleInfo);
        // The battle outlived its cycle, so its result isn't recorded. A win returns the ticket, a
        // defeat doesn't.
        if (cycleId != rules.ManagerService.CurrentCycleId && ResultOf(result) is BattleResult.Win or BattleResult.Lose)
        {
            rules.ManagerService.TryRemoveBattleSdo(card.id, cycleId);                 // does nothing if the cycle already has its chest
            if (ResultOf(result) == BattleResult.Win) GiveTicketBack();
            return;
        }
        // From here on the cycle is current or the battle has no result. The reporting mark set by
        // BeginBattle stays on for a win or defeat, so that Settle gets it reported.
        if (rules.ManagerService.GetBattleSdo(card.id, cycleId) is not { } record) return;
        if (ResultOf(result) is not (BattleResult.Win or BattleResult.Lose) and var none)
        {
            (record.requiresReporting, record.battleResult) = (false, none);       // the battle was aborted, and the ticket was returned
            return;
        }
        (record.battleResult, record.endTime) = (ResultOf(result), clock.Now.toTimestamp());
        rules.CountBattle(missions);
    }

    public async Task<ArenaBattleOutcome> EndBattle(BattleInfo battleInfo, CancellationToken cancellationToken)
    {
        var outcome = await Settle(battleInfo, cancellationToken);
        missions.NotifyQueryMissions();                           // the player may have reached a new tier
        return outcome;
    }

    async Task<ArenaBattleOutcome> Settle(BattleInfo battleInfo, CancellationToken cancellationToken)
    {
        // Requires an arena battle, since a missing card isn't handled here.
        var (card, result) = (rules.CardOf(battleInfo)!, ResultOf(battleInfo.result));
        var (score, cycleId) = (rules.StatsService.Score, rules.CycleOf(battleInfo));
        // Both scores start as the present one, so an aborted battle returns with no change.
        var outcome = new ArenaBattleOutcome(card.After(result, clock.Now), result, score, score);
        if (result == BattleResult.None) return outcome;
        if (cycleId != rules.ManagerService.CurrentCycleId) return EndTooLate(outcome, cycleId);

        // Sends all battles still due, not just this one. Its overall result therefore only serves
        // to choose an error code below; whether this battle counted is shown by its payment.
        var allRewards = await rules.ManagerService.ReportUnreportedBattles(cancellationToken);
        if (rules.ManagerService.TakePayment(cycleId, card.id) is { } battleRewards)
        {
            // The old score is worked back from the server's new one: 1200 after a win worth 25
            // gives 1175. A new score of 0 may have been cut off there, so the subtraction would
            // mislead. With a local score of 20 and a change of -30, the smaller of 20 and 30 is
            // shown, which is 20.
            var delta = result == BattleResult.Win ? card.attackStats.winScoreDelta : card.attackStats.loseScoreDelta;
            rules.StatsService.Score = battleRewards.Score;
            return outcome with
            {
                OldScore = battleRewards.Score > 0 ? Math.Max(0, battleRewards.Score - delta) : Math.Min(score, -delta),
                NewScore = battleRewards.Score,
                Payment = battleRewards
            };
        }

        // Without a payment, a record still due means that the report didn't get through. If it is
        // no longer due, the code is BattleAlreadyWon after a successful report, otherwise the
        // error of the report.
        var isOwed = rules.ManagerService.GetBattleSdo(card.id, cycleId) is { requiresReporting: true };
        var code = isOwed ? rules.ErrorCodes.ClientBattleErrorEndedBattleNotReported : allRewards.IsOk ? rules.ErrorCodes.BattleAlreadyWon
            : allRewards.Error.code;
        // A win without a payment leaves the score alone, as the server hasn't granted anything.
        if (result == BattleResult.Win) return outcome with { ErrorCode = code };

        // A defeat changes the shown score immediately, before the server confirms it.
        rules.StatsService.Score = Math.Max(0, score + card.attackStats.loseScoreDelta);
        return outcome with { NewScore = rules.StatsService.Score, ErrorCode = code };
    }

    /// <summary>
    /// Retreating counts as a defeat. Any other ending is None, which the callers treat as an
    /// aborted battle.
    /// </summary>
    static BattleResult ResultOf(BattleInfoResult result) => result switch
    {
        BattleInfoResult.Victory => BattleResult.Win,
        BattleInfoResult.Defeat or BattleInfoResult.Retreat => BattleResult.Lose,
        _ => BattleResult.None,
    };

    /// <summary>
    /// Puts the record into the state of a battle under way: due for reporting, but without a
    /// result. The end time is provisional, and HandleBattleEvent replaces it. Army and power are
    /// stored now, because the report may be sent much later.
    /// </summary>
    void Mark(IArenaOpponentRecord record, BattleInfo battle)
    {
        record.requiresReporting = true;
        record.reportAttempts = 0;
        record.battleResult = BattleResult.None;
        record.endTime = clock.Now.toTimestamp();
        record.SetAttackers(battle.localPlayerStartingArmy, battle.FriendlyDragon);
        record.attackingPartyPower = PowerCalculationHelper.CalcPartyStrength(battle.localPlayerStartingArmy, battle.FriendlyDragon);
    }

    /// Removes an arena battle that ended after its weekly cycle, and returns its result with the error code for that, since it no longer counts. The cycle's
    /// record is kept, since it is still needed for the cycle's chest.
    ArenaBattleOutcome EndTooLate(ArenaBattleOutcome outcome, int cycleId)
    {
        // Keeps the removal of the record and the returned ticket in one save.
        using var _ = saves.BeginTransaction();
        BugsnagWrapper.Breadcrumb($"{rules.AnalyticsName} cycle ended, removing the battle to avoid future reports.");
        if (rules.ManagerService.TryRemoveBattleSdo(outcome.Card.id, cycleId) && outcome.Result == BattleResult.Win) GiveTicketBack();
        return outcome with { ErrorCode = rules.ErrorCodes.ClientErrorCycleEndedAfterBattle };
    }

    void GiveTicketBack() => energy.GetEnergyManager(rules.Tickets).AddEnergy(1);
}
