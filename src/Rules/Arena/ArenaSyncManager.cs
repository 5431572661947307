/*
 * Connects the arena session on the server with the records in the player's save. InitSession
 * fetches the session, whose running cycle selects the record that the other methods read or
 * change; until then CurrentEvent is null and requests for opponents or logs fail with NoEvents.
 * GeneratePotentialBattles fetches opponents and stores them in the record, and
 * GetPotentialBattles offers them from there until all are fought. Records are created when first
 * needed, and replaced battles are deleted unless a report or the log still needs them.
 */
using Game.Characters;
using Game.Cloud;
using Game.Migrations.Permanent;
using Game.Players;
using Game.Saves;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Values;

namespace Game.Arena;

/// Synchronises the saved arena data with the server.
sealed partial class ArenaSyncManager(
    ArenaRules rules, ILocalPlayerProvider players, ITimeProvider clock, ISaveGameService saves, IInternetConnectionManager connection)
    : IRuzOriManager, ITowersArenaManager
{
    public event Action? OnSessionInitialized;

    public SessionInitModel? SessionInitModel { get; private set; }
    /// <summary>
    /// -1 while no cycle is running, also before the first session is fetched.
    /// </summary>
    public int CurrentCycleId => CurrentEvent?.Id ?? -1;
    public IArenaCycleRecord? CurrentCycleProgress => CurrentEvent is { } cycle ? Save?.Cycle(cycle.Id) : null;
    public TierModel? CurrentTier => rules.Tiers.GetCurrentTierForScore(LocalScore);

    /// <summary>
    /// Without a record for the running cycle this falls back to trophyCliff, the lowest score of
    /// the last known tier, and without a player to 0.
    /// </summary>
    internal int LocalScore => CurrentCycleProgress?.trophies ?? Save?.trophyCliff ?? 0;

    EventModel? CurrentEvent => SessionInitModel?.GetCurrentEvent(clock.Now);
    IArenaSaveData? Save => rules.SaveOf(players);

    public async Task<Result<SessionInitModel>> InitSession(CancellationToken cancellationToken)
    {
        var session = await FetchSession(cancellationToken);
        if (!session.IsOk) return session;

        // Reporting pending battles has changed the score, so load it again.
        if (await ReportUnreportedBattles(cancellationToken) is { IsOk: true, Value.Count: > 0 })
        {
            session = await FetchSession(cancellationToken);
            if (!session.IsOk) return session;
        }
        // Opened only now, because the fetched session may have brought a new cycle that has no
        // record yet. The server's score replaces the local one.
        if (OpenCurrentCycle() is { } record) record.trophies = session.Value.PlayerScore;
        RememberTier(session.Value.PlayerScore);
        OnSessionInitialized?.Invoke();
        return session;
    }

    public async Task<Result<IReadOnlyList<BattleCardModel>>> GetPotentialBattles(CancellationToken cancellationToken)
    {
        if (CurrentEvent is not { } cycle) return rules.ErrorCodes.Failure<IReadOnlyList<BattleCardModel>>(rules.ErrorCodes.NoEvents);
        if (Save?.Cycle(cycle.Id) is not { } record) return await GeneratePotentialBattles(cancellationToken);
        List<IArenaOpponentRecord> offered = [];
        // Takes the ids at the end of the list: of 14 saved ids, the first 4 are skipped.
        foreach (var id in record.battleIds.TakeLast(ArenaRules.POTENTIAL_BATTLES_COUNT))
            if (record.Battle(id) is { } battle) offered.Add(battle);
            else VududuzLogger.LogReportedError(
                $"Unexpected, battleId {id} not found in potential battles dictionary but was found in battles per cycle id list");

        // Yesterday's opponents defend towers of another class.
        if (cycle.DailyClasses.Count > 0) offered.RemoveAll(battle => battle.partyClass != (int)cycle.ActiveClass(clock.Now));
        // TrueForAll is also true for an empty list, so new opponents are fetched both when all
        // were fought and when none of today's class is left.
        if (offered.TrueForAll(battle => battle.battleResult != BattleResult.None)) return await GeneratePotentialBattles(cancellationToken);
        return new([.. offered.Select(rules.SavedCardMapper.Map)]);
    }

    public async Task<Result<IReadOnlyList<BattleCardModel>>> GeneratePotentialBattles(CancellationToken cancellationToken)
    {
        if (CurrentEvent is not { } cycle || Save is not { } save) return rules.ErrorCodes.Failure<IReadOnlyList<BattleCardModel>>(rules.ErrorCodes.NoEvents);
        var score = LocalScore;
        // Leaves room for the simulated opponents: if BotsIn gives 3, the server is asked for 10 -
        // 3 = 7, and CompleteCards can add the others.
        var count = ArenaRules.POTENTIAL_BATTLES_COUNT - rules.BotsIn(rules.Tiers.GetCurrentTierForScore(score));
        var answer = await rules.Backend.GeneratePotentialBattles(count, cancellationToken);
        // Returns before the save is touched, so the previous opponents remain after a failed
        // request.
        if (!answer.IsOk) return new(answer.Error, ResultErrorReportMode.None);

        // Begun only after the request has been answered, so that the transaction isn't open
        // during the wait. It covers both the deletion of old battles and the adding of new ones.
        using var _ = saves.BeginTransaction();
        List<BattleCardModel> cards = [.. (answer.Value.items ?? []).Select(sent => rules.CardDtoMapper.Map((sent, AllowUnsupported: false)))
            .OfType<BattleCardModel>()];
        foreach (var hero in cards.SelectMany(card => card.party)) VerifyAndFixAbilityUpgrades.VerifyAndFixCharacter(hero.Data);
        var record = CreateIfMissing(save, cycle);
        rules.CompleteCards(record, score, cards);
        // Must run before the new cards are added, because it would also delete a new battle that
        // has nothing to report.
        ForgetReplaced(save, cycle.Id);
        foreach (var card in cards) record.Add(card);
        return new(cards);
    }

    public async Task<Result<int>> GetPlayerScore(CancellationToken cancellationToken)
    {
        var answer = await rules.Backend.GetPlayerScore(cancellationToken);
        // Depending on the arena, a failed request gives the local score as if it had succeeded,
        // or the error.
        if (!answer.IsOk) return rules.HidesScoreFailure ? new(LocalScore) : new(answer.Error, ResultErrorReportMode.None);
        // Does nothing if the running cycle has no record; the score then only survives as the
        // tier's lowest score.
        CurrentCycleProgress?.trophies = answer.Value.score;         // the score may have changed by attacks of others
        RememberTier(answer.Value.score);
        return new(answer.Value.score);
    }

    public async Task<Result<IReadOnlyList<ArenaLeaderboardRecordDto>>> GetLeaderboard(CancellationToken cancellationToken)
    {
        var answer = await rules.Backend.GetLeaderboard(cancellationToken);
        return answer.IsOk
            ? new([.. (answer.Value.leaderboard ?? []).Take(Wording.GameConsts.RuzOri.LEADERBOARD_RECORDS_COUNT)])
            : new(answer.Error, ResultErrorReportMode.None);
    }

    /// <summary>
    /// Joins the server's log with the battles that only this device knows. A failed request
    /// doesn't fail the call: the local entries are still returned, and IsServerPartMissing tells
    /// the caller that the others are absent.
    /// </summary>
    public async Task<Result<ArenaBattleLogsResult>> GetBattleLogs(CancellationToken cancellationToken)
    {
        if (CurrentEvent == null) return rules.ErrorCodes.Failure<ArenaBattleLogsResult>(rules.ErrorCodes.NoEvents);
        var answer = await rules.Backend.GetBattleLogs(cancellationToken);
        List<BattleLogModel> logs = [];
        foreach (var log in answer.IsOk ? answer.Value.items ?? [] : [])
        {
            // Emptied before the mapping, so that opponents in the log are shown without
            // artifacts.
            log.potentialBattle?.party?.artifacts = [];
            if (log.potentialBattle == null || !Enum.IsDefined((BattleResult)log.result) || (BattleResult)log.result == BattleResult.None)
                VududuzLogger.LogWarning($"Got unresolved battle log (ID: {log.id})");
            else if (rules.LogDtoMapper.Map(log) is { } entry) logs.Add(entry);
        }

        logs.AddRange((CurrentCycleProgress?.Battles ?? []).Where(IsLoggedHereOnly).Select(rules.SavedLogMapper.Map));
        return new(new ArenaBattleLogsResult([.. logs.OrderByDescending(log => log.originBattle.endTime)], IsServerPartMissing: !answer.IsOk));
    }

    /// <summary>
    /// True only if the request succeeded and the server also confirmed the change.
    /// </summary>
    public async Task<bool> SetDefenseParty(IReadOnlyList<ICharacter> party, ICharacter? dragon) =>
        await rules.Backend.SetDefenseParty(party, dragon, CancellationToken.None) is { IsOk: true, Value.success: true };

    public async Task<bool> SetDefenseParty(
        CharacterClasses towerClass, int towerLevel, IReadOnlyList<ICharacter> party, ICharacter? dragon, CancellationToken cancellationToken) =>
        await rules.Backend.SetDefenseParty(party.Count > 0 ? party : [rules.Cards.CreatePlaceholderHero(towerClass)], dragon, cancellationToken,
            ("towerClass", (int)towerClass), ("towerLevel", towerLevel)) is { IsOk: true, Value.success: true };

    /// <summary>
    /// Finds battles of ended cycles too, as long as the session still lists the cycle. Null for a
    /// cycle that hasn't begun.
    /// </summary>
    public IArenaOpponentRecord? GetBattleSdo(long battleId, int eventId) =>
        SessionInitModel?.Events.Any(cycle => cycle.Id == eventId && cycle.StartDate <= clock.Now) == true ? Save?.Cycle(eventId)?.Battle(battleId) : null;

    public bool TryRemoveBattleSdo(long battleId, int eventId)
    {
        // Checked first, so that an unknown battle causes no save and the caller gets false.
        if (Save?.Cycle(eventId) is not { } record || record.Battle(battleId) == null) return false;
        record.Remove(battleId);
        saves.Save();
        return true;
    }

    /// Returns the saved record of the arena's current cycle, and creates it if a new cycle or day has begun. Null if no cycle is running.
    internal IArenaCycleRecord? OpenCurrentCycle() => (CurrentEvent, Save) is ({ } cycle, { } save) ? CreateIfMissing(save, cycle) : null;

    void RememberTier(int score)
    {
        // Stores the lowest score of the tier, not the score itself: 1250 in a tier that starts at
        // 1200 is remembered as 1200. A score without a tier leaves the old value.
        if (Save is { } save && rules.Tiers.GetCurrentTierForScore(score) is { } tier) save.trophyCliff = tier.MinScore;
    }

    IArenaCycleRecord CreateIfMissing(IArenaSaveData save, EventModel cycle)
    {
        // A new record starts with the remembered trophyCliff as its score until the server's
        // score arrives.
        var record = save.Cycle(cycle.Id) ?? save.CreateCycle(cycle.Id, save.trophyCliff, cycle.ActiveClass(clock.Now));
        // Done each time and not just on creation, because the day can change while the record
        // exists.
        if (cycle.DailyClasses.Count > 0) record.SwitchToDay(cycle.DayIndex(clock.Now));
        return record;
    }

    /// Deletes the saved battles against arena opponents who were replaced by new ones. Keeps battles that must still be reported to the server, and those in
    /// the log of the current cycle that only this device knows. `currentId` is the id of that cycle.
    void ForgetReplaced(IArenaSaveData save, int currentId)
    {
        foreach (var (id, record) in save.Cycles)
        {
            var hasOwnLog = rules.KeepsOwnLog && id == currentId;
            // Copied to a list first, because Remove changes the battles that are being read.
            foreach (var replaced in record.Battles.Where(battle => !battle.requiresReporting && !(hasOwnLog && IsLoggedHereOnly(battle))).ToList())
                record.Remove(replaced.battleId);
        }
    }

    /// True for battles that only this device knows: against bots, or lost and not yet reported.
    static bool IsLoggedHereOnly(IArenaOpponentRecord battle) => battle.battleResult != BattleResult.None
        && (battle.serverId == Wording.GameConsts.RuzOri.BOT_BATTLE_SERVER_ID || battle is { battleResult: BattleResult.Lose, requiresReporting: true });

    async Task<Result<SessionInitModel>> FetchSession(CancellationToken cancellationToken)
    {
        var answer = await rules.Backend.InitSession(cancellationToken);
        // After a failure the session fetched earlier stays in place and can still be used.
        if (!answer.IsOk) return new(answer.Error, ResultErrorReportMode.None);
        SessionInitModel = rules.SessionMapper.Map(answer.Value);
        return new(SessionInitModel);
    }
}
