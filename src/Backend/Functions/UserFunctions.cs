using System.Text.Json;
using System.Text.Json.Nodes;
using Backend.Store;
using Backend.Users;
using Infrastructure.Cloud;

namespace Backend.Functions;

sealed class UserFunctions(BackendStore store, ISimulatedPlayersContent content)
{
    const int LongestToken = 4096, LongestStatuses = 64 << 10;
    const string Wanderer = "Wanderer";

    /// Saves the data that the game sends about its player at login, such as name, level, power and avatar, in his record on the server. Ignores invalid data
    /// instead of failing, since all other calls wait for the login.
    [Function("users-login", SkipsSimulation = true)]
    public JsonNode? Login(Call call) => Change(call, record =>
    {
        if (NameFor(call.UserId, Call.Optional<string>(call.Data, "name") ?? "", isNameless: record["name"] == null) is { } name) record["name"] = name;
        CopyNumbers(call.Data, record, "playerLevel", "prestigeLevel", "power", "charactersAmount", "dragonsAmount");
        if (Call.Optional<int?>(call.Data, "power") is >= 0 and var armyPower) record["totalArmyPower"] = armyPower;
        if (call.Data["avatar"] is JsonObject avatar) record["avatar"] = CopyNumbers(avatar, [], "id", "prestige");
    });

    /// Changes the part of the user's record that the client may set itself: the player's name, his power, and ids for other services. The response is empty.
    [Function("users-updateUserData", SkipsSimulation = true)]
    public JsonNode? UpdateUserData(Call call) => Change(call, record =>
    {
        if (call.Data.ContainsKey("name") && call.Text("name") is var requestedName && requestedName != (string?)record["name"])
            record["name"] = store.FreeName(call.UserId, requestedName) ?? throw FunctionException.InvalidParameter("name");
        CopyNumbers(call.Data, record, "power", "totalArmyPower");
        foreach (var key in (string[])["pushToken", "appsflyerId"])
            if (Call.Optional<string>(call.Data, key) is { Length: <= LongestToken } token) record[key] = token;
    });

    [Function("users-updateAvatar", SkipsSimulation = true)]
    public JsonNode? UpdateAvatar(Call call)
    {
        var avatar = call.Data["avatar"] as JsonObject ?? throw FunctionException.InvalidParameter("avatar");
        if (Call.Optional<int?>(avatar, "id") is not { } id || !content.AvatarHeroIds.Contains(id)) throw FunctionException.InvalidParameter("avatar");
        var kept = CopyNumbers(avatar, [], "id", "prestige");
        Change(call, record =>
        {
            record["avatar"] = kept.DeepClone();
            CopyNumbers(call.Data, record, "prestigeLevel");
        });
        return kept;
    }

    [Function("users-characterGlobalStatuses-update", SkipsSimulation = true)]
    public JsonNode? UpdateGlobalStatuses(Call call) =>
        Change(call, record => record["globalStatuses"] = Read(ParseList(call.Text("globalStatuses")))
            ?? throw FunctionException.InvalidParameter("globalStatuses"));

    [Function("users-logEnergyUsage", SkipsSimulation = true)]
    public static JsonNode? LogEnergyUsage(Call _) => null;

    JsonObject Change(Call call, Action<JsonObject> change)
    {
        store.ChangeUser(call.UserId, record =>
        {
            change(record);
            record["lastSeenTime"] = call.Now;
        });
        return [];
    }

    /// Returns the requested name if it is free and allowed. If it isn't, a player without a name gets a similar one, since his client has invented the name
    /// without asking him. Null if a player must keep his current name.
    string? NameFor(string userId, string requestedName, bool isNameless)
    {
        var free = store.FreeName(userId, requestedName);
        if (free != null || !isNameless) return free;
        var name = PlayerTextSanitizer.Name(requestedName) is var own && PlayerTextSanitizer.CanBeName(own) ? own : Wanderer;
        return Enumerable.Range(2, 98).Append(Random.Shared.Next(10_000, 100_000))
            .Select(number => store.FreeName(userId, $"{name[..Math.Min(name.Length, UserRecords.MaxNameLength - $"{number}".Length)]}{number}"))
            .FirstOrDefault(numbered => numbered != null);
    }

    /// Copies the fields with these names if their values are whole numbers of at least 0, and omits all others.
    static JsonObject CopyNumbers(JsonObject from, JsonObject to, params ReadOnlySpan<string> keys)
    {
        foreach (var key in keys)
            if (Call.Optional<int?>(from, key) is >= 0 and var number) to[key] = number;
        return to;
    }

    /// Checks the stat bonuses that the player's party has when others fight against it, as sent by the game. Null if they are missing or invalid.
    JsonNode? Read(JsonArray? statuses) =>
        statuses != null && content.ReadParty(new JsonObject { ["globalStatuses"] = statuses }.ToJsonString()) is { } party
            ? JsonNode.Parse(party)!["globalStatuses"]!.DeepClone() : null;

    static JsonArray? ParseList(string json)
    {
        try { return json.Length <= LongestStatuses ? JsonNode.Parse(json) as JsonArray : null; }
        catch (JsonException) { return null; }
    }
}
