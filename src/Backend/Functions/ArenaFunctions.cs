using System.Text.Json.Nodes;
using Backend.Simulation;
using Backend.Store;
using Backend.Users;
using Infrastructure.Cloud;

namespace Backend.Functions;

/// One arena: cycles of a week without a gap, rivals of about the player's score, and each battle counted once.
abstract class ArenaFunctions(BackendStore store, People people, ISimulatedWorld simulated, IWorldContent content, ArenaFunctions.Kind kind)
{
    const long Day = 24 * 60 * 60 * 1000L, Week = 7 * Day;
    const int Win = 1, Loss = -1, None = -2, Classes = 4, MostOffered = 10, Logs = 50, Places = 100, SystemMessage = 4, LargestParty = 256 << 10;

    /// The first day of the first cycle; whether each day has a class; the message at a cycle's end; the code for a rival who is beaten already.
    public sealed record Kind(string Name, DateTime FirstDay, bool HasClasses, int EndMessage, int AlreadyWon);

    string Node => $"arenas/{kind.Name}";

    protected JsonNode? InitSession(Call call)
    {
        var (player, cycle) = (Enter(call), CycleAt(call.Now));
        return new JsonObject
        {
            ["events"] = new JsonArray(Describe(cycle), Describe(cycle + 1)),
            ["player"] = new JsonObject { ["isActive"] = true, ["score"] = (int)player["score"]!, ["cycleStartScore"] = (int)player["start"]!, ["cycleStartTierId"] = content.ArenaStepOf((int)player["start"]!).Tier },
        };
    }

    protected JsonNode? GetScore(Call call) => Answer(Enter(call));

    /// Some weaker, some stronger, and nobody twice in a row while there are others.
    protected JsonNode? GeneratePotential(Call call)
    {
        var player = Enter(call);
        var (score, count) = ((int)player["score"]!, (int)Math.Clamp(call.Number("count"), 0, MostOffered));
        var last = (player["last"] as JsonArray ?? []).Select(id => (string)id!).ToHashSet();
        var near = people.ActiveOn(people.Age).Select(number => (Id: People.IdOf(number), Score: people.ArenaScoreOf(number)))
            .OrderBy(rival => last.Contains(rival.Id)).ThenBy(rival => Math.Abs(rival.Score - score)).Take(3 * count).ToList();
        var round = (int?)player["round"] ?? 0;
        var rivals = near.OrderBy(rival => people.Chance(rival.Id, kind.Name, $"{call.UserId}/{round}")).Take(count).ToList();

        var items = new JsonArray();
        var own = store.Read($"{UserRecords.Full}/{call.UserId}");
        foreach (var rival in rivals)
        {
            var id = (int?)player["offers"] ?? 0;
            player["offers"] = ++id;
            var offer = Offer(call, id, rival.Id, rival.Score, score, own);
            items.Add(offer.DeepClone());
            offer["party"]!["artifacts"] = new JsonArray();       // the log tells who it was, not what was worn
            store.Write($"{Node}/offers/{call.UserId}/{id:d9}", new JsonObject { ["cycle"] = CycleAt(call.Now), ["battle"] = offer });
        }
        store.KeepLastChildren($"{Node}/offers/{call.UserId}", 300);
        (player["last"], player["round"]) = (new JsonArray([.. rivals.Select(rival => (JsonNode)rival.Id)]), round + 1);
        Save(call, player);
        return new JsonObject { ["items"] = items };
    }

    protected JsonNode? Report(Call call)
    {
        var path = $"{Node}/offers/{call.UserId}/{call.Number("potentialBattleId"):d9}";
        if (store.Read(path) is not JsonObject offer) throw Refusal.InvalidParameter("potentialBattleId");
        var (player, battle) = (Enter(call), offer["battle"]!);
        var (attempt, isWon) = (AttemptOf(call), call.Number("result") == Win);
        if (offer["attempts"]?[attempt] is { } known) return Answer((int)known);
        if ((int)offer["cycle"]! != CycleAt(call.Now)) return Answer(player);
        if ((int?)offer["result"] == Win) throw new Refusal(kind.AlreadyWon, "This rival is beaten already");
        if (kind.HasClasses && !IsOfClass(call, (int)battle["partyClass"]!)) throw new Refusal(902, "Heroes of another class have fought");

        Add(player, (int)battle["attackStats"]![isWon ? "winScoreDelta" : "loseScoreDelta"]!);
        ((offer["attempts"] ??= new JsonObject())[attempt], offer["result"], offer["ended"]) = ((int)player["score"]!, isWon ? Win : Loss, call.Now);
        store.Write(path, offer);
        Save(call, player);
        return Answer(player);
    }

    /// For a battle that the client has made up itself: believed within what any battle can bring.
    protected JsonNode? UpdateScore(Call call)
    {
        var (player, attempt, delta) = (Enter(call), AttemptOf(call), call.Number("scoreDelta"));
        var most = content.ArenaPointsOf(0, 10_000).Win;
        if (Math.Abs(delta) > most) throw Refusal.InvalidParameter("scoreDelta");
        if (call.Number("eventId") != IdOf(CycleAt(call.Now)) || !store.MarkSeen($"{kind.Name}-bots", $"{call.UserId}/{call.Number("eventId")}/{attempt}")) return Answer(player);
        Add(player, (int)delta);
        Save(call, player);
        return Answer(player);
    }

    protected JsonNode? GetLeaderboard(Call call)
    {
        var own = (Id: call.UserId, Score: (int)Enter(call)["score"]!);
        var best = people.ActiveOn(people.Age).Select(number => (Id: People.IdOf(number), Score: people.ArenaScoreOf(number))).Append(own)
            .OrderByDescending(entry => entry.Score).ThenBy(entry => entry.Id, StringComparer.Ordinal).Take((int)Math.Clamp(call.Number("spotsCount"), 1, Places));
        return new JsonObject { ["leaderboard"] = new JsonArray([.. best.Select((entry, place) => Row(entry.Id, entry.Score, place + 1))]) };
    }

    protected JsonNode? SetDefenseParty(Call call)
    {
        var characters = call.Data["characters"] as JsonArray ?? throw Refusal.InvalidParameter("characters");
        if (characters.Count > 5 || call.Data.ToJsonString().Length > LargestParty) throw Refusal.InvalidParameter("characters");
        var tower = kind.HasClasses ? call.Number("towerClass") is >= 0 and < Classes and var known ? known : throw Refusal.InvalidParameter("towerClass") : 0;
        store.Write($"{Node}/defense/{call.UserId}/{tower}", new JsonObject(
            ((string[])["power", "characters", "dragon", "artifacts", "towerLevel"]).Select(key => KeyValuePair.Create(key, call.Data[key]?.DeepClone()))));
        return new JsonObject { ["success"] = true };
    }

    protected JsonNode? GetLogs(Call call)
    {
        var cycle = CycleAt(call.Now);
        var fought = store.Children($"{Node}/offers/{call.UserId}").Select(child => child.Parse())
            .Where(offer => (int)offer["cycle"]! == cycle && offer["result"] != null).OrderByDescending(offer => (long)offer["ended"]!).Take(Logs);
        return new JsonObject { ["items"] = new JsonArray([.. fought.Select(Log)]) };

        static JsonNode Log(JsonNode offer)
        {
            var battle = offer["battle"]!.DeepClone();
            (battle["endTime"], battle["battleResult"]) = ((long)offer["ended"]!, (int)offer["result"]!);
            return new JsonObject { ["id"] = (int)battle["potentialBattleId"]!, ["result"] = (int)offer["result"]!, ["potentialBattle"] = battle };
        }
    }

    JsonObject Offer(Call call, int id, string rivalId, int rivalScore, int score, JsonNode? own)
    {
        var (today, rival) = (ClassOn(call.Now), store.Read($"{UserRecords.Full}/{rivalId}"));
        var (attack, defense) = (content.ArenaPointsOf(score, rivalScore), content.ArenaPointsOf(rivalScore, score));
        return new()
        {
            ["potentialBattleId"] = id,
            ["isAttack"] = true,
            ["defenderFirebaseId"] = rivalId,
            ["defenderDisplayName"] = people.NameOf(rivalId),
            ["defenderGuildTag"] = rival?["guildTag"]?.DeepClone(),
            ["defenderScore"] = rivalScore,
            ["attackerFirebaseId"] = call.UserId,
            ["attackerDisplayName"] = own?["name"]?.DeepClone(),
            ["attackerScore"] = score,
            ["party"] = JsonNode.Parse(simulated.PartyOf(rivalId, new(ClassId: kind.HasClasses ? today : null))),
            ["selectedMapIndex"] = -1,
            ["battleResult"] = None,
            ["attackStats"] = new JsonObject { ["winScoreDelta"] = attack.Win, ["loseScoreDelta"] = attack.Loss },
            ["defendStats"] = new JsonObject { ["winScoreDelta"] = defense.Win, ["loseScoreDelta"] = defense.Loss },
            ["partyClass"] = kind.HasClasses ? today : 0,
            ["towerLevel"] = kind.HasClasses ? content.TowerLevelAfter(simulated.DaysOf(rivalId)) : 0,
        };
    }

    /// The player's record, brought into the running cycle. A cycle in which he fought ends with a letter.
    JsonObject Enter(Call call)
    {
        var cycle = CycleAt(call.Now);
        var player = store.Read($"{Node}/players/{call.UserId}") as JsonObject ?? new() { ["cycle"] = cycle, ["score"] = 0, ["start"] = 0, ["battles"] = 0 };
        if ((int)player["cycle"]! >= cycle) return player;        // also when the clock was set back

        var score = (int)player["score"]!;
        var rank = 1 + people.ActiveOn(people.Age).Count(number => people.ArenaScoreOf(number) > score);
        var step = content.ArenaStepOf(score, rank);
        if ((int)player["battles"]! > 0)
            store.SendLetter(call.UserId, $"{kind.Name}-end-{player["cycle"]}", new()
            {
                ["type"] = SystemMessage,
                ["sysType"] = kind.EndMessage,
                ["score"] = new JsonObject { ["score"] = score, ["rank"] = rank, ["tier"] = step.Tier, ["eventId"] = IdOf((int)player["cycle"]!) },
            }, call.Now);
        var start = content.ArenaStepOf(score, int.MaxValue).MinScore;
        (player["cycle"], player["battles"], player["start"], player["score"]) = (cycle, 0, start, start);
        Save(call, player);
        return player;
    }

    void Save(Call call, JsonObject player)
    {
        store.Write($"{Node}/players/{call.UserId}", player);
        if (!kind.HasClasses) store.ChangeUser(call.UserId, record => record["ruzOriScore"] = (int)player["score"]!);
    }

    static void Add(JsonObject player, int delta) => (player["score"], player["battles"]) = (Math.Max(0, (int)player["score"]! + delta), (int)player["battles"]! + 1);
    static JsonObject Answer(JsonNode player) => Answer((int)player["score"]!);
    static JsonObject Answer(int score) => new() { ["success"] = true, ["score"] = score };
    static string AttemptOf(Call call) => $"{call.Number("battleId")}-{call.Number("endTime")}";

    static bool IsOfClass(Call call, int classId) => (call.Data["attackingPartyCharacters"] as JsonArray ?? throw Refusal.InvalidParameter("attackingPartyCharacters"))
        .All(hero => (int?)JsonNode.Parse((string)hero!)?["characterClass"] == classId);

    JsonObject Row(string userId, int score, int rank)
    {
        var record = store.Read($"{UserRecords.Full}/{userId}");
        return new()
        {
            ["userId"] = userId,
            ["rank"] = rank,
            ["score"] = score,
            ["name"] = people.NameOf(userId),
            ["guildTag"] = record?["guildTag"]?.DeepClone(),
            ["avatar"] = record?["avatar"]?.DeepClone(),
        };
    }

    int CycleAt(long now) => (int)Math.Max(0, (now - Start(0)) / Week);
    long Start(int cycle) => new DateTimeOffset(kind.FirstDay, TimeSpan.Zero).ToUnixTimeMilliseconds() + cycle * Week;
    static int IdOf(int cycle) => cycle + 1;
    int ClassOn(long now) => (int)((now - Start(0)) / Day % Classes);

    JsonObject Describe(int cycle)
    {
        var described = new JsonObject { ["id"] = IdOf(cycle), ["cycleNumber"] = cycle, ["startDate"] = Start(cycle), ["endDate"] = Start(cycle + 1) };
        if (kind.HasClasses) described["dailyClasses"] = new JsonArray([.. Enumerable.Range(0, 7).Select(day => (JsonNode)((7 * cycle + day) % Classes))]);
        return described;
    }
}

sealed class RuzOriFunctions(BackendStore store, People people, ISimulatedWorld simulated, IWorldContent content)
    : ArenaFunctions(store, people, simulated, content, new("ruzori", new(2026, 1, 5), HasClasses: false, EndMessage: 8, AlreadyWon: 4))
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

sealed class TowersArenaFunctions(BackendStore store, People people, ISimulatedWorld simulated, IWorldContent content)
    : ArenaFunctions(store, people, simulated, content, new("towersArena", new(2026, 1, 8), HasClasses: true, EndMessage: 19, AlreadyWon: 5))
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
