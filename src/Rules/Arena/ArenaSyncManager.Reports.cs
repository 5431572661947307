using Game.Cloud;
using Game.Wording;

namespace Game.Arena;

/// The part that reports battles to the server. Each battle is counted once, even if it is sent repeatedly, and its reward is saved together with the report.
sealed partial class ArenaSyncManager
{
    readonly SemaphoreSlim reporting = new(1);
    readonly Dictionary<(int EventId, long BattleId), GrantedArenaRewards> paid = [];

    public async Task<Result<IReadOnlyList<GrantedArenaRewards>>> ReportUnreportedBattles(CancellationToken cancellationToken)
    {
        if (!connection.IsConnectedToInternet) return rules.ErrorCodes.Failure<IReadOnlyList<GrantedArenaRewards>>(ArenaErrorCodes.ClientSideErrorNoInternet);
        await reporting.WaitAsync(cancellationToken);
        try
        {
            List<GrantedArenaRewards> allRewards = [];
            foreach (var (cycle, battle) in UnreportedBattles())
                if (await Report(cycle, battle, cancellationToken) is { } battleRewards)
                    allRewards.Add(paid[(battleRewards.EventId, battleRewards.BattleId)] = battleRewards);
            return new(allRewards);
        }
        finally { reporting.Release(); }
    }

    public IReadOnlyList<GrantedArenaRewards> TakeLateMilestones()
    {
        List<GrantedArenaRewards> late = [.. paid.Values.Where(battleRewards => battleRewards.Milestone != null)];
        paid.Clear();
        return late;
    }

    /// The id of the arena battle that is being fought now, which isn't reported to the server yet. Null if there is none.
    internal long? CurrentBattleId { get; set; }

    /// Returns the reward of a battle once, whichever call reported it. Null until the server has counted the battle.
    internal GrantedArenaRewards? TakePayment(int eventId, long battleId) => paid.Remove((eventId, battleId), out var battleRewards) ? battleRewards : null;

    List<(EventModel Cycle, IArenaOpponentRecord Battle)> UnreportedBattles() =>
    [
        .. from cycle in SessionInitModel?.Events ?? []
           where cycle.StartDate <= clock.Now
           from battle in Save?.Cycle(cycle.Id)?.Battles ?? []
           where battle.requiresReporting && battle.battleId != CurrentBattleId
           select (cycle, battle),
    ];

    /// Reports one arena battle to the server. Null if the server hasn't accepted it, or if it was already tried too often.
    async Task<GrantedArenaRewards?> Report(EventModel cycle, IArenaOpponentRecord battle, CancellationToken cancellationToken)
    {
        if (battle.reportAttempts > rules.MaxReportAttempts)
        {
            battle.requiresReporting = false;
            saves.Save();
            return null;
        }

        // A battle without a result counts as lost: the game was closed during it.
        if (battle.battleResult != BattleResult.Win) battle.battleResult = BattleResult.Lose;
        var isBot = battle.serverId == GameConsts.RuzOri.BOT_BATTLE_SERVER_ID;
        if (isBot && cycle.Id != CurrentCycleId) return Count(cycle, battle, score: 0);

        var answer = isBot
            ? await rules.Backend.UpdateScore(DeltaOf(battle), cycle.Id, battle, cancellationToken)
            : await rules.Backend.ReportBattle(battle, cancellationToken);
        if (answer.IsOk) return Count(cycle, battle, answer.Value.score);

        if (answer.Error.code == rules.ErrorCodes.BattleAlreadyWon) battle.requiresReporting = false;
        else if (answer.Error is { IsAnswered: true } or { code: not 0 }) battle.reportAttempts++;          // only answered requests count as attempts
        saves.Save();
        return null;
    }

    /// The change of the player's score by this battle. Never makes the score negative.
    int DeltaOf(IArenaOpponentRecord battle) => battle.battleResult == BattleResult.Win
        ? battle.AttackStats.winScoreDelta
        : Math.Max(battle.AttackStats.loseScoreDelta, -LocalScore);

    /// Counts a reported battle: adds its score, victory, medal and reward in one save.
    GrantedArenaRewards Count(EventModel cycle, IArenaOpponentRecord battle, int score)
    {
        using var _ = saves.BeginTransaction();
        battle.requiresReporting = false;
        var battleRewards = new GrantedArenaRewards(cycle.Id, battle.battleId, IsWon: battle.battleResult == BattleResult.Win, score);
        if (cycle.Id != CurrentCycleId || OpenCurrentCycle() is not { } record) return battleRewards;

        var tier = rules.Tiers.GetCurrentTierForScore(record.trophies)?.Type ?? TierType.Bronze1;
        record.trophies = score;
        RememberTier(score);
        if (!battleRewards.IsWon)
        {
            record.losses++;
            return battleRewards;
        }
        record.victories++;
        var isOfToday = cycle.DailyClasses.Count == 0 || battle.partyClass == (int)cycle.ActiveClass(clock.Now);
        if (isOfToday) record.currentDayVictories++;
        return rules.Rewards.PayVictory(battleRewards, tier, isOfToday);
    }
}
