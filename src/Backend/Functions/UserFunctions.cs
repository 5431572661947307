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
    public object Login(Call call) => Change(call, record =>
    {
        record.name = NameFor(call.UserId, Call.Optional<string>(call.Data, "name") ?? "", isNameless: record.name == null) ?? record.name;
        record.playerLevel = Number(call.Data, "playerLevel") ?? record.playerLevel;
        record.prestigeLevel = Number(call.Data, "prestigeLevel") ?? record.prestigeLevel;
        record.charactersAmount = Number(call.Data, "charactersAmount") ?? record.charactersAmount;
        record.dragonsAmount = Number(call.Data, "dragonsAmount") ?? record.dragonsAmount;
        if (Number(call.Data, "power") is { } power) record.power = record.totalArmyPower = power;
        if (call.Data["avatar"] is JsonObject avatar) record.avatar = AvatarOf(avatar);
    });

    /// Changes the part of the user's record that the client may set itself: the player's name, his power, and ids for other services. The response is empty.
    [Function("users-updateUserData", SkipsSimulation = true)]
    public object UpdateUserData(Call call) => Change(call, record =>
    {
        if (call.Data.ContainsKey("name") && call.Text("name") is var requestedName && requestedName != record.name)
            record.name = store.FreeName(call.UserId, requestedName) ?? throw FunctionException.InvalidParameter("name");
        record.power = Number(call.Data, "power") ?? record.power;
        record.totalArmyPower = Number(call.Data, "totalArmyPower") ?? record.totalArmyPower;
        record.pushToken = Token(call, "pushToken") ?? record.pushToken;
        record.appsflyerId = Token(call, "appsflyerId") ?? record.appsflyerId;
    });

    [Function("users-updateAvatar", SkipsSimulation = true)]
    public object UpdateAvatar(Call call)
    {
        var avatar = AvatarOf(call.Data["avatar"] as JsonObject ?? throw FunctionException.InvalidParameter("avatar"));
        if (avatar.id is not { } id || !content.AvatarHeroIds.Contains(id)) throw FunctionException.InvalidParameter("avatar");
        Change(call, record => (record.avatar, record.prestigeLevel) = (avatar, Number(call.Data, "prestigeLevel") ?? record.prestigeLevel));
        return avatar;
    }

    [Function("users-characterGlobalStatuses-update", SkipsSimulation = true)]
    public object UpdateGlobalStatuses(Call call) =>
        Change(call, record => record.globalStatuses = Read(ParseList(call.Text("globalStatuses")))
            ?? throw FunctionException.InvalidParameter("globalStatuses"));

    [Function("users-logEnergyUsage", SkipsSimulation = true)]
    public static object? LogEnergyUsage(Call _) => null;

    object Change(Call call, Action<UserRecord> change)
    {
        store.ChangeUser(call.UserId, record =>
        {
            change(record);
            record.lastSeenTime = call.Now;
        });
        return new { };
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

    static UserAvatar AvatarOf(JsonObject sent) => new() { id = Number(sent, "id"), prestige = Number(sent, "prestige") };

    /// Null if the value is missing, or isn't a whole number of at least 0.
    static int? Number(JsonObject sent, string key) => Call.Optional<int?>(sent, key) is >= 0 and var number ? number : null;

    static string? Token(Call call, string key) => Call.Optional<string>(call.Data, key) is { Length: <= LongestToken } token ? token : null;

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
