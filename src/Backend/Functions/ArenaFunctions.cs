using System.Text.Json;
using System.Text.Json.Nodes;
using Backend.Arenas;
using Backend.Store;
using Backend.Users;
using Infrastructure.Cloud;

namespace Backend.Functions;

/// The server functions that the main arena and the raids arena share: weekly cycles, opponents with about the player's score, and battles that count only
/// once even if they are reported again.
abstract class ArenaFunctions(BackendStore store, SimulatedPlayerRepository simulatedPlayers, ISimulatedPlayerProvider simulated,
    ISimulatedPlayersContent content, IDefenseBattleSimulator battles, ArenaCycleConfig config) : IPendingBattleSource
{
    const int Win = 1, Loss = -1, None = -2, WrongClass = 902;
    const int MaxOffered = 10, OffersKept = 300, Places = 100, ReachOfPlayers = 250, NearestPlayers = 2;
    const int LargestParty = 256 << 10, MaxHeroes = 5, HighestScore = 10_000, HighestTower = 1000;

    readonly ArenaService service = new(store, simulatedPlayers, simulated, content, battles, config);

    public PendingBattleSimulation? NextBattle(string userId, long now) => service.NextAttack(userId, now);

    protected JsonNode? InitSession(Call call)
    {
        var (player, cycle) = (Enter(call), config.CycleAt(call.Now));
        return new JsonObject
        {
            ["events"] = new JsonArray(config.Describe(cycle), config.Describe(cycle + 1)),
            ["player"] = new JsonObject
            {
                ["isActive"] = true,
                ["score"] = (int)player["score"]!,
                ["cycleStartScore"] = (int)player["start"]!,
                ["cycleStartTierId"] = content.ArenaStepOf((int)player["start"]!).Tier
            },
        };
    }

    protected JsonNode? GetScore(Call call) => Answer(Enter(call));

    /// Returns the opponents that the player can attack in the arena, as an array with the name "items".
    protected JsonNode? GeneratePotential(Call call)
    {
        var player = EnterToSave(call);
        var (score, opponents) = ((int)player["score"]!, ChooseOpponents(call, player, (int)Math.Clamp(call.Number("count"), 0, MaxOffered)));
        var items = new JsonArray();
        var own = store.Read($"{UserRecords.Full}/{call.UserId}");
        var parties = service.DefendersOf(opponents.ConvertAll(opponent => opponent.Id), call.Now);
        foreach (var (index, opponent) in opponents.Index())
        {
            var offer = Offer(call, ArenaService.NextId(player), opponent, parties[index], score, own);
            items.Add(offer.DeepClone());
            offer["party"]!["artifacts"] = new JsonArray();
            store.Write(PathOf(call.UserId, (int)offer["potentialBattleId"]!), new JsonObject { ["cycle"] = config.CycleAt(call.Now), ["battle"] = offer });
        }
        store.KeepLastChildren($"{config.Node}/offers/{call.UserId}", OffersKept);
        (player["last"], player["round"]) = (new JsonArray([.. opponents.Select(opponent => (JsonNode)opponent.Id)]), RoundOf(player) + 1);
        service.Save(call.UserId, player);
        return new JsonObject { ["items"] = items };
    }

    /// Chooses opponents with about the player's score: as many weaker as stronger ones, and no simulated player twice in a row while there are
    /// others. Real players come first, so that friends always find each other.
    List<ArenaRankingEntry> ChooseOpponents(Call call, JsonObject player, int count)
    {
        var (score, candidateCount) = ((int)player["score"]!, 3 * count);
        var last = (player["last"] as JsonArray ?? []).Select(id => (string)id!).ToHashSet();
        var nearest = service.AllScores(call.UserId, call.Now)
            .OrderBy(entry => last.Contains(entry.Id)).ThenBy(entry => Math.Abs(entry.Score - score)).ToList();
        // Only the defenses of real players are read from the store, and only until there are enough candidates.
        var attackable = nearest.Where(entry => service.IsGuarded(entry.Id, call.Now));
        var players = attackable.Where(entry => !SimulatedPlayerRepository.IsSimulated(entry.Id)).Take(candidateCount)
            .Where((entry, index) => index < NearestPlayers || Math.Abs(entry.Score - score) <= ReachOfPlayers);
        var candidates = players.Union(attackable).Take(candidateCount)
            .OrderBy(entry => SimulatedPlayerRepository.IsSimulated(entry.Id))
            .ThenBy(entry => last.Contains(entry.Id))
            .ThenBy(entry => simulatedPlayers.Chance(entry.Id, config.Name, $"{call.UserId}/{RoundOf(player)}"))
            .ToLookup(entry => entry.Score < score);
        var (weaker, others) = (candidates[true], candidates[false]);
        return [.. weaker.Take(count / 2).Concat(others).Concat(weaker.Skip(count / 2)).Take(count)];
    }

    protected JsonNode? Report(Call call)
    {
        var path = PathOf(call.UserId, call.Number("potentialBattleId"));
        if (store.Read(path) is not JsonObject offer) throw FunctionException.InvalidParameter("potentialBattleId");
        var (player, battle) = (EnterToSave(call), offer["battle"]!);
        var (attempt, isWon) = (AttemptOf(call), call.Number("result") == Win);
        if (offer["attempts"]?[attempt] is { } known) return Answer((int)known);
        if ((int)offer["cycle"]! != config.CycleAt(call.Now)) return Answer(player);
        if ((int?)offer["result"] == Win) throw new FunctionException(config.AlreadyWon, "This rival is beaten already");
        if (config.HasClasses && !IsOfClass(call, (int)battle["partyClass"]!)) throw new FunctionException(WrongClass, "Heroes of another class have fought");

        var ended = Math.Max(config.StartOf((int)offer["cycle"]!), call.Time("endTime"));
        service.Log(call.UserId, player, battle, isWon ? Win : Loss, ended);
        service.Count(call.UserId, player, PointsOf(battle["attackStats"]!, isWon), call.Now);
        service.ApplyDefenseResult((string)battle["defenderFirebaseId"]!, battle, AttackersOf(call), isWon, ended);
        var attempts = offer["attempts"] ??= new JsonObject();
        attempts[attempt] = (int)player["score"]!;
        offer["result"] = isWon ? Win : Loss;
        store.Write(path, offer);
        return Answer(player);
    }

    /// Counts an arena battle against an opponent whom the game has made up. The player's score may change as much as in a battle against a real one.
    protected JsonNode? UpdateScore(Call call)
    {
        var (player, attempt, delta) = (EnterToSave(call), AttemptOf(call), call.Number("scoreDelta"));
        if (delta > content.ArenaPointsOf(0, HighestScore).Win || delta < content.ArenaPointsOf(HighestScore, 0).Loss)
            throw FunctionException.InvalidParameter("scoreDelta");
        if (call.Number("eventId") == ArenaCycleConfig.IdOf(config.CycleAt(call.Now))
            && store.MarkSeen($"{config.Name}-bots", $"{call.UserId}/{call.Number("eventId")}/{attempt}"))
            service.Count(call.UserId, player, (int)delta, call.Now);
        return Answer(player);
    }

    /// The arena's leaderboard. Some places are kept for real players, whatever their rank, so that friends see each other.
    protected JsonNode? GetLeaderboard(Call call)
    {
        var own = new ArenaRankingEntry(call.UserId, (int)Enter(call)["score"]!);
        var places = (int)Math.Clamp(call.Number("spotsCount"), 1, Places);
        var all = service.AllScores(call.UserId, call.Now).Append(own)
            .OrderByDescending(entry => entry.Score).ThenBy(entry => entry.Id, StringComparer.Ordinal)
            .Select((entry, index) => entry with { Rank = index + 1 }).ToList();
        var players = all.Where(entry => !SimulatedPlayerRepository.IsSimulated(entry.Id)).OrderByDescending(entry => entry.Id == call.UserId)
            .Take(Math.Max(1, places / 5));
        return new JsonObject
        {
            ["leaderboard"] = new JsonArray(
            [.. players.Union(all.Take(places)).Take(places).OrderBy(entry => entry.Rank)
                .Select(entry => simulatedPlayers.Row(entry.Id, entry.Score, entry.Rank))])
        };
    }

    /// Stores the party that defends the player in the arena, in the JSON form in which a leaderboard sends it. Attacks by simulated players that were due
    /// before this change are fought against the former party first.
    protected JsonNode? SetDefenseParty(Call call)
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
        defense["towerLevel"] = !config.HasClasses ? 0 : call.Number("towerLevel") is >= 0 and <= HighestTower and var level
            ? level : throw FunctionException.InvalidParameter("towerLevel");
        service.Save(call.UserId, EnterToSave(call));                // from now on others find the player as an opponent
        var place = ArenaService.DefensePath(config, call.UserId, config.TowerOf(call));
        if (characters.Count > 0) store.Write(place, defense);
        else store.Delete(place);                                 // a player without a defense isn't attacked
        return new JsonObject { ["success"] = true };

        static JsonObject Character(JsonNode? sent, string key)
            => new() { ["extendedCharacter"] = Parse(sent, key) as JsonObject ?? throw FunctionException.InvalidParameter(key) };
    }

    protected JsonNode? GetLogs(Call call)
    {
        Enter(call);
        return new JsonObject { ["items"] = new JsonArray([.. service.Logs(call.UserId, call.Now).Reverse()]) };
    }

    JsonObject Offer(Call call, int id, ArenaRankingEntry rival, JsonNode party, int score, JsonNode? own) => new()
    {
        ["potentialBattleId"] = id,
        ["isAttack"] = true,
        ["defenderFirebaseId"] = rival.Id,
        ["defenderDisplayName"] = simulatedPlayers.NameOf(rival.Id),
        ["defenderGuildTag"] = store.Read($"{UserRecords.Full}/{rival.Id}")?["guildTag"]?.DeepClone(),
        ["defenderScore"] = rival.Score,
        ["attackerFirebaseId"] = call.UserId,
        ["attackerDisplayName"] = own?["name"]?.DeepClone(),
        ["attackerGuildTag"] = own?["guildTag"]?.DeepClone(),
        ["attackerScore"] = score,
        ["party"] = party,
        ["selectedMapIndex"] = -1,
        ["battleResult"] = None,
        ["attackStats"] = ArenaService.Describe(content.ArenaPointsOf(score, rival.Score)),
        ["defendStats"] = ArenaService.Describe(service.PointsFor(rival.Id, rival.Score, score)),
        ["partyClass"] = config.ClassAt(call.Now) ?? 0,
        ["towerLevel"] = service.TowerLevelOf(rival.Id, call.Now),
    };

    JsonObject Enter(Call call) => service.Enter(call.UserId, call.Now);
    JsonObject EnterToSave(Call call) => service.Enter(call.UserId, call.Now, isToBeSaved: true);
    string PathOf(string userId, long id) => $"{config.Node}/offers/{userId}/{id:d9}";
    static int PointsOf(JsonNode stats, bool isWon) => (int)stats[isWon ? "winScoreDelta" : "loseScoreDelta"]!;
    static JsonObject Answer(JsonNode player) => Answer((int)player["score"]!);
    static JsonObject Answer(int score) => new() { ["success"] = true, ["score"] = score };
    static int RoundOf(JsonObject player) => (int?)player["round"] ?? 0;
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
        try { return sent is JsonValue text && text.TryGetValue(out string? json) ? JsonNode.Parse(json) : throw FunctionException.InvalidParameter(key); }
        catch (JsonException) { throw FunctionException.InvalidParameter(key); }
    }
}

sealed class MainArenaFunctions(BackendStore store, SimulatedPlayerRepository simulatedPlayers, ISimulatedPlayerProvider simulated,
    ISimulatedPlayersContent content, IDefenseBattleSimulator battles)
    : ArenaFunctions(store, simulatedPlayers, simulated, content, battles,
        new("ruzori", new(2026, 1, 5), HasClasses: false, EndMessage: 8, AlreadyWon: 4, FewestAttacks: 3, MostAttacks: 6, AttackerRatio: .93))
{
    [Function("ruzori-event-initSession")] public JsonNode? Session(Call call) => InitSession(call);
    [Function("ruzori-player-getScore")] public JsonNode? Score(Call call) => GetScore(call);
    [Function("ruzori-player-updateScore")] public JsonNode? Update(Call call) => UpdateScore(call);
    [Function("ruzori-player-getLeaderboard")] public JsonNode? Leaderboard(Call call) => GetLeaderboard(call);
    [Function("ruzori-player-setDefenseParty")] public JsonNode? Defense(Call call) => SetDefenseParty(call);
    [Function("ruzori-battle-generatePotential")] public JsonNode? Potential(Call call) => GeneratePotential(call);
    [Function("ruzori-battle-report")] public JsonNode? Battle(Call call) => Report(call);
    [Function("ruzori-battle-getLogs")] public JsonNode? Logs(Call call) => GetLogs(call);
}

sealed class TowersArenaFunctions(BackendStore store, SimulatedPlayerRepository simulatedPlayers, ISimulatedPlayerProvider simulated,
    ISimulatedPlayersContent content, IDefenseBattleSimulator battles)
    : ArenaFunctions(store, simulatedPlayers, simulated, content, battles,
        new("towersArena", new(2026, 1, 8), HasClasses: true, EndMessage: 19, AlreadyWon: 5, FewestAttacks: 2, MostAttacks: 4, AttackerRatio: 1.17))
{
    [Function("towersArena-event-initSession")] public JsonNode? Session(Call call) => InitSession(call);
    [Function("towersArena-player-getScore")] public JsonNode? Score(Call call) => GetScore(call);
    [Function("towersArena-player-updatePlayerScore")] public JsonNode? Update(Call call) => UpdateScore(call);
    [Function("towersArena-player-getLeaderboard")] public JsonNode? Leaderboard(Call call) => GetLeaderboard(call);
    [Function("towersArena-player-setDefenseParty")] public JsonNode? Defense(Call call) => SetDefenseParty(call);
    [Function("towersArena-battle-generatePotential")] public JsonNode? Potential(Call call) => GeneratePotential(call);
    [Function("towersArena-battle-report")] public JsonNode? Battle(Call call) => Report(call);
    [Function("towersArena-battle-getLogs")] public JsonNode? Logs(Call call) => GetLogs(call);
}
