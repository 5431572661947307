/*
 * Offers opponents, counts reported battles, ranks players and stores defense parties for two
 * arenas. The abstract class holds the logic, and two sealed classes give it a configuration and
 * the names that clients call. GeneratePotential stores each offer under an id, and Report needs
 * that stored offer to settle the battle, so the one must precede the other; UpdateScore counts
 * battles that have no offer. All of them work through one ArenaService, whose Enter returns the
 * player record that they change or pass on.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Backend.Arenas;
using Backend.Store;
using Backend.Users;
using Infrastructure.Cloud;

namespace Backend.Functions;

/// The server functions that the main arena and the raids arena share: weekly cycles, opponents with about the player's score, and battles that count only
/// once even if they are reported again.
abstract class ArenaFunctions(BackendStore store, SimulatedPlayerRepository simulatedPlayers,
    ISimulatedPlayersContent content, IDefenseBattleSimulator battles, ArenaCycleConfig config) : IPendingBattleSource
{
    const int Win = 1, Loss = -1, WrongClass = 902;
    /// <summary>
    /// With at most 10 offers a call, the 300 that are kept cover at least the last 30 calls. A
    /// report for an offer that has been dropped is refused as an invalid potentialBattleId.
    /// </summary>
    const int MaxOffered = 10, OffersKept = 300, Places = 100, ReachOfPlayers = 250, NearestPlayers = 2;
    const int LargestParty = 256 << 10, MaxHeroes = 5, HighestScore = 10_000, HighestTower = 1000;

    readonly ArenaService service = new(store, simulatedPlayers, content, battles, config);

    public PendingBattleSimulation? NextBattle(string userId, long now) => service.NextAttack(userId, now);

    /// <summary>
    /// The tier follows from the score at the start of the cycle, so points won or lost since then
    /// don't change it.
    /// </summary>
    protected object InitSession(Call call)
    {
        var ((score, start), cycle) = (service.ScoresOf(call.UserId, call.Now), config.CycleAt(call.Now));
        return new
        {
            events = new[] { config.Describe(cycle), config.Describe(cycle + 1) },
            player = new { isActive = true, score, cycleStartScore = start, cycleStartTierId = content.ArenaStepOf(start).Tier },
        };
    }

    protected object GetScore(Call call) => Answer(service.ScoresOf(call.UserId, call.Now).Score);

    /// Returns the opponents that the player can attack in the arena, as an array with the name "items".
    protected object GeneratePotential(Call call)
    {
        var player = service.Enter(call.UserId, call.Now);
        var opponents = ChooseOpponents(call, player, (int)Math.Clamp(call.Number("count"), 0, MaxOffered));
        var own = store.FindUser(call.UserId);
        // ToList matters: the items are enumerated for storing and again for the answer, and a
        // second run of Offer would ask for new ids that match no stored offer.
        var items = opponents.Zip(service.DefendersOf(opponents.ConvertAll(opponent => opponent.Id), call.Now),
            (opponent, party) => Offer(call, player, opponent, party, own)).ToList();
        foreach (var battle in items)
            store.Write(PathOf(call.UserId, battle.potentialBattleId), new ArenaOffer { cycle = player.cycle, battle = battle.WithoutArtifacts() });
        store.KeepLastChildren($"{config.Node}/offers/{call.UserId}", OffersKept);
        // These opponents go to the back of the next choice, and the new round number reshuffles
        // the rest. The save must follow the offers, because Offer takes its ids from this same
        // record.
        player.last = opponents.ConvertAll(opponent => opponent.Id);
        player.round++;
        service.Save(call.UserId, player);
        return new { items };
    }

    /// Chooses opponents with about the player's score: as many weaker as stronger ones, and no simulated player twice in a row while there are
    /// others. Real players come first, so that friends always find each other.
    List<ArenaRankingEntry> ChooseOpponents(Call call, ArenaPlayer player, int count)
    {
        var (score, last, candidateCount) = (player.score, player.last, 3 * count);
        var nearest = service.AllScores(call.UserId, call.Now)
            .OrderBy(entry => last.Contains(entry.Id)).ThenBy(entry => Math.Abs(entry.Score - score)).ToList();
        // Only the defenses of real players are read from the store, and only until there are enough candidates.
        var attackable = nearest.Where(entry => service.IsGuarded(entry.Id, call.Now));
        // Take comes before the test of distance, so the search ends after candidateCount real
        // players. The first two pass at any distance, the others only within 250 points: at a
        // score of 1000, a third player with 1240 stays and one with 1260 goes.
        var players = attackable.Where(entry => !SimulatedPlayerRepository.IsSimulated(entry.Id)).Take(candidateCount)
            .Where((entry, index) => index < NearestPlayers || Math.Abs(entry.Score - score) <= ReachOfPlayers);
        // Union puts the real players first and skips them when attackable yields them again, so
        // only the places left are filled from attackable. The order by Chance depends on the user
        // and the round, not on the time of the call.
        var candidates = players.Union(attackable).Take(candidateCount)
            .OrderBy(entry => SimulatedPlayerRepository.IsSimulated(entry.Id))
            .ThenBy(entry => last.Contains(entry.Id))
            .ThenBy(entry => simulatedPlayers.Chance(entry.Id, config.Name, $"{call.UserId}/{player.round}"))
            .ToLookup(entry => entry.Score < score);
        var (weaker, others) = (candidates[true], candidates[false]);
        // With a count of 10, five weaker opponents come first, then the others, then the
        // remaining weaker ones as a reserve: if there are only 3 others, 5 + 3 + 2 make up the
        // ten. Opponents with an equal score are among the others.
        return [.. weaker.Take(count / 2).Concat(others).Concat(weaker.Skip(count / 2)).Take(count)];
    }

    protected object Report(Call call)
    {
        var path = PathOf(call.UserId, call.Number("potentialBattleId"));
        var offer = store.Read<ArenaOffer>(path) ?? throw FunctionException.InvalidParameter("potentialBattleId");
        var (player, battle) = (service.Enter(call.UserId, call.Now), offer.battle);
        var (attempt, isWon) = (AttemptOf(call), call.Number("result") == Win);
        // This test must come before the one for a win, or the repeated report of a won battle
        // would be refused. It returns the score stored for that attempt, which may differ from
        // the present one.
        if (offer.attempts.TryGetValue(attempt, out var known)) return Answer(known);
        if (offer.cycle != config.CycleAt(call.Now)) return Answer(player.score);
        // After a loss the same offer can be fought again as a new attempt; only a win closes it.
        if (offer.result == Win) throw new FunctionException(config.AlreadyWon, "This rival is beaten already");
        if (config.HasClasses && !IsOfClass(call, battle.partyClass)) throw new FunctionException(WrongClass, "Heroes of another class have fought");

        // Keeps the end of a battle from falling before the cycle in which it was offered.
        var ended = Math.Max(config.StartOf(offer.cycle), call.Time("endTime"));
        service.Log(call.UserId, player, battle, isWon ? Win : Loss, ended);
        // The points come from the stored offer, so they are those fixed when the opponents were
        // shown, whatever the two scores are now.
        service.Count(call.UserId, player, battle.attackStats.For(isWon), call.Now);
        service.ApplyDefenseResult(battle, AttackersOf(call), isWon, ended);
        // Has to follow Count, so that a repeated report gets the score that includes this battle.
        offer.attempts[attempt] = player.score;
        offer.result = isWon ? Win : Loss;
        store.Write(path, offer);
        return Answer(player.score);
    }

    /// Counts an arena battle against an opponent whom the game has made up. The player's score may change as much as in a battle against a real one.
    protected object UpdateScore(Call call)
    {
        var (player, attempt, delta) = (service.Enter(call.UserId, call.Now), AttemptOf(call), call.Number("scoreDelta"));
        // The limits are the gain of a player at 0 who beats one at 10,000, and the loss of a
        // player at 10,000 against one at 0.
        if (delta > content.ArenaPointsOf(0, HighestScore).Win || delta < content.ArenaPointsOf(HighestScore, 0).Loss)
            throw FunctionException.InvalidParameter("scoreDelta");
        // The event is compared first, so a report for another cycle isn't marked as seen. A
        // report that doesn't count still gets a successful answer with the present score.
        if (call.Number("eventId") == ArenaCycleConfig.IdOf(config.CycleAt(call.Now))
            && store.MarkSeen($"{config.Name}-bots", $"{call.UserId}/{call.Number("eventId")}/{attempt}"))
            service.Count(call.UserId, player, (int)delta, call.Now);
        return Answer(player.score);
    }

    /// The arena's leaderboard. Some places are kept for real players, whatever their rank, so that friends see each other.
    protected object GetLeaderboard(Call call)
    {
        var own = new ArenaRankingEntry(call.UserId, service.ScoresOf(call.UserId, call.Now).Score);
        var places = (int)Math.Clamp(call.Number("spotsCount"), 1, Places);
        // Ranks are given over the whole list before entries are dropped, so a player with a
        // reserved place shows his true rank. Equal scores are ordered by id and still get
        // different ranks.
        var all = service.AllScores(call.UserId, call.Now).Append(own)
            .OrderByDescending(entry => entry.Score).ThenBy(entry => entry.Id, StringComparer.Ordinal)
            .Select((entry, index) => entry with { Rank = index + 1 }).ToList();
        // Puts the caller first, so that he has a place even in a table of one; the sort is stable
        // and leaves the others in order of rank. Of 100 places 20 are reserved, of 3 places one.
        var players = all.Where(entry => !SimulatedPlayerRepository.IsSimulated(entry.Id)).OrderByDescending(entry => entry.Id == call.UserId)
            .Take(Math.Max(1, places / 5));
        return new
        {
            leaderboard = players.Union(all.Take(places)).Take(places).OrderBy(entry => entry.Rank)
                .Select(entry => simulatedPlayers.Row(entry.Id, entry.Score, entry.Rank))
        };
    }

    /// Stores the party that defends the player in the arena, in the JSON form in which a leaderboard sends it. Attacks by simulated players that were due
    /// before this change are fought against the former party first.
    protected object SetDefenseParty(Call call)
    {
        var characters = call.Data["characters"] as JsonArray ?? throw FunctionException.InvalidParameter("characters");
        if (characters.Count > MaxHeroes || call.Data.ToJsonString().Length > LargestParty) throw FunctionException.InvalidParameter("characters");
        var sent = new JsonObject
        {
            ["power"] = call.Number("power"),
            ["characters"] = new JsonArray([.. characters.Select(hero => Character(hero, "characters"))]),
            ["dragon"] = call.Data["dragon"] is { } dragon ? Character(dragon, "dragon") : null,
            ["artifacts"] = Parse(call.Data["artifacts"], "artifacts") as JsonArray ?? throw FunctionException.InvalidParameter("artifacts"),
        };
        var defense = JsonNode.Parse(content.ReadParty(sent.ToJsonString()) ?? throw FunctionException.InvalidParameter("characters"))!;
        // Without classes the level is stored as 0 and the call's value isn't read. With classes,
        // a value outside 0 to 1000 is refused, not clamped.
        defense["towerLevel"] = !config.HasClasses ? 0 : call.Number("towerLevel") is >= 0 and <= HighestTower and var level
            ? level : throw FunctionException.InvalidParameter("towerLevel");
        service.Save(call.UserId, service.Enter(call.UserId, call.Now));               // from now on others find the player as an opponent
        var place = ArenaService.DefensePath(config, call.UserId, config.TowerOf(call));
        if (characters.Count > 0) store.Write(place, defense);
        else store.Delete(place);                                 // a player without a defense isn't attacked
        return new { success = true };

        static JsonObject Character(JsonNode? sent, string key)
            => new() { ["extendedCharacter"] = Parse(sent, key) as JsonObject ?? throw FunctionException.InvalidParameter(key) };
    }

    protected object GetLogs(Call call) => new { items = service.Logs(call.UserId, call.Now).Reverse() };

    ArenaBattle Offer(Call call, ArenaPlayer player, ArenaRankingEntry rival, JsonNode party, UserRecord? own) => new()
    {
        potentialBattleId = player.NextId(),
        isAttack = true,
        defenderFirebaseId = rival.Id,
        defenderDisplayName = simulatedPlayers.NameOf(rival.Id),
        defenderGuildTag = store.FindUser(rival.Id)?.guildTag,
        defenderScore = rival.Score,
        attackerFirebaseId = call.UserId,
        attackerDisplayName = own?.name,
        attackerGuildTag = own?.guildTag,
        attackerScore = player.score,
        party = party,
        attackStats = content.ArenaPointsOf(player.score, rival.Score),
        defendStats = service.PointsFor(rival.Id, rival.Score, player.score),
        partyClass = config.ClassAt(call.Now) ?? 0,
        towerLevel = service.TowerLevelOf(rival.Id, call.Now),
    };

    /// <summary>
    /// Nine digits make the keys sort as text in the order of their numbers: 42 becomes 000000042,
    /// which comes before 000000100.
    /// </summary>
    string PathOf(string userId, long id) => $"{config.Node}/offers/{userId}/{id:d9}";
    static object Answer(int score) => new { success = true, score };
    /// <summary>
    /// Identifies one battle across repeated reports: battle 7 with the end time 5000 gives 7-5000
    /// each time it is sent.
    /// </summary>
    static string AttemptOf(Call call) => $"{call.Number("battleId")}-{call.Number("endTime")}";

    /// The attackers' heroes, for the battle log of the defender.
    static JsonObject AttackersOf(Call call) => new()
    {
        ["power"] = Call.Optional<int?>(call.Data, "attackingPartyPower") ?? 0,
        ["characters"] = new JsonArray(
            [.. (call.Data["attackingPartyCharacters"] as JsonArray ?? []).Take(MaxHeroes).Select(HeroSummaryJson.Read).OfType<JsonObject>().Select(Shown)]),
        ["dragon"] = HeroSummaryJson.Read(call.Data["attackingDragon"]) is { } dragon ? Shown(dragon) : null,
        ["artifacts"] = new JsonArray(),
        ["globalStatuses"] = null,
    };

    static JsonObject Shown(JsonObject figure) => new() { ["extendedCharacter"] = figure };

    static bool IsOfClass(Call call, int classId)
        => (call.Data["attackingPartyCharacters"] as JsonArray ?? throw FunctionException.InvalidParameter("attackingPartyCharacters"))
        .All(hero => Call.Optional<int?>(Parse(hero, "attackingPartyCharacters"), "characterClass") == classId);

    /// Parses a field whose value is itself a JSON text. Throws a FunctionException if the field is missing or invalid.
    static JsonNode? Parse(JsonNode? sent, string key)
    {
        // The exception thrown here passes the catch below, which takes only JsonException. The
        // text null parses to a null reference, so callers must test what they get.
        try { return sent is JsonValue text && text.TryGetValue(out string? json) ? JsonNode.Parse(json) : throw FunctionException.InvalidParameter(key); }
        catch (JsonException) { throw FunctionException.InvalidParameter(key); }
    }
}

/// <summary>
/// The functions are declared here and not in the base class, because the router creates an object
/// of the declaring type and the base is abstract. With HasClasses false, Report skips the class
/// test and defenses get tower level 0.
/// </summary>
sealed class MainArenaFunctions(BackendStore store, SimulatedPlayerRepository simulatedPlayers,
    ISimulatedPlayersContent content, IDefenseBattleSimulator battles)
    : ArenaFunctions(store, simulatedPlayers, content, battles,
        new("ruzori", new(2026, 1, 5), HasClasses: false, EndMessage: 8, AlreadyWon: 4, FewestAttacks: 3, MostAttacks: 6, AttackerRatio: .93))
{
    [Function("ruzori-event-initSession")] public object Session(Call call) => InitSession(call);
    [Function("ruzori-player-getScore")] public object Score(Call call) => GetScore(call);
    [Function("ruzori-player-updateScore")] public object Update(Call call) => UpdateScore(call);
    [Function("ruzori-player-getLeaderboard")] public object Leaderboard(Call call) => GetLeaderboard(call);
    [Function("ruzori-player-setDefenseParty")] public object Defense(Call call) => SetDefenseParty(call);
    [Function("ruzori-battle-generatePotential")] public object Potential(Call call) => GeneratePotential(call);
    [Function("ruzori-battle-report")] public object Battle(Call call) => Report(call);
    [Function("ruzori-battle-getLogs")] public object Logs(Call call) => GetLogs(call);
}

/// <summary>
/// With HasClasses true, Report refuses heroes whose class differs from the offer's partyClass, and
/// SetDefenseParty requires a valid towerLevel.
/// </summary>
sealed class TowersArenaFunctions(BackendStore store, SimulatedPlayerRepository simulatedPlayers,
    ISimulatedPlayersContent content, IDefenseBattleSimulator battles)
    : ArenaFunctions(store, simulatedPlayers, content, battles,
        new("towersArena", new(2026, 1, 8), HasClasses: true, EndMessage: 19, AlreadyWon: 5, FewestAttacks: 2, MostAttacks: 4, AttackerRatio: 1.17))
{
    [Function("towersArena-event-initSession")] public object Session(Call call) => InitSession(call);
    [Function("towersArena-player-getScore")] public object Score(Call call) => GetScore(call);
    [Function("towersArena-player-updatePlayerScore")] public object Update(Call call) => UpdateScore(call);
    [Function("towersArena-player-getLeaderboard")] public object Leaderboard(Call call) => GetLeaderboard(call);
    [Function("towersArena-player-setDefenseParty")] public object Defense(Call call) => SetDefenseParty(call);
    [Function("towersArena-battle-generatePotential")] public object Potential(Call call) => GeneratePotential(call);
    [Function("towersArena-battle-report")] public object Battle(Call call) => Report(call);
    [Function("towersArena-battle-getLogs")] public object Logs(Call call) => GetLogs(call);
}
