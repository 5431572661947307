using System.Text.Json.Nodes;
using Infrastructure.Cloud;
using Tests.Cloud;

namespace Tests.Society;

/// Two users who call the functions of one arena. By default, calls are made by the first one.
sealed class ArenaGate(bool isRaids) : IDisposable
{
    readonly Crowd crowd = new(2, seed: 5);
    int battles;

    public bool IsRaids => isRaids;
    public Crowd Crowd => crowd;
    public DecidedBattles Attacks => crowd.Attacks;
    public int Score => (int)Ask("player-getScore")["score"]!;
    public JsonArray Logs => Ask("battle-getLogs")["items"]!.AsArray();

    public List<JsonNode> Letters => crowd.World.Transact(() => crowd.World.Store.Children($"messages/{crowd[0]}")).ConvertAll(inboxMessage => inboxMessage.Parse());

    /// The score changes of simulated opponents after battles against the users, by their ids.
    public JsonObject Moves => crowd.Read($"arenas/{Prefix[..^1]}/moves")!["by"]!.AsObject();

    string Prefix => isRaids ? "towersArena-" : "ruzori-";

    public JsonObject Ask(string function, params (string, object?)[] parameters) => crowd.Ask(0, Prefix + function, parameters);

    /// The score in the answer, or the error code.
    public string Try(string function, params (string, object?)[] parameters) => TryAs(0, function, parameters);

    public string TryAs(int user, string function, params (string, object?)[] parameters)
    {
        try { return $"{crowd.Ask(user, Prefix + function, parameters)["score"]}"; }
        catch (CloudException exception) { return $"refused {exception.Code}"; }
    }

    public List<JsonNode> Offers(int count = 10, int user = 0) => [.. crowd.Ask(user, $"{Prefix}battle-generatePotential", ("count", count))["items"]!.AsArray().OfType<JsonNode>()];

    /// Reports a battle. Without a number, it is a new attempt.
    public string Report(JsonNode offer, bool isWon, int? attempt = null, int otherClass = 0, int user = 0) => TryAs(user, "battle-report",
        ("potentialBattleId", (int)offer["potentialBattleId"]!), ("result", isWon ? 1 : -1), ("attackingPartyPower", 100), ("battleId", 7), ("endTime", attempt ?? ++battles),
        ("attackingPartyCharacters", new[] { $$"""{ "baseId": 18, "characterClass": {{(int)offer["partyClass"]! + otherClass}} }""" }));

    public string Bot(int delta, int cyclesAway = 0, int attempt = 1) => Try(isRaids ? "player-updatePlayerScore" : "player-updateScore",
        ("scoreDelta", delta), ("eventId", (int)Ask("event-initSession")["events"]![0]!["id"]! + cyclesAway), ("battleId", 1), ("endTime", attempt));

    /// Sets defenders for the gate, or for all four towers.
    public void DefendAll(int heroLevel = 1)
    {
        for (var tower = 0; tower < (isRaids ? 4 : 1); tower++) Defend(tower, $$"""{ "baseId": 18, "level": {{heroLevel}} }""");
    }

    public string Defend(int tower, params string[] heroes) =>
        Try("player-setDefenseParty", ("power", 100), ("characters", heroes), ("artifacts", "[]"), ("towerClass", tower), ("towerLevel", 3));

    public void Dispose() => crowd.Dispose();
}
