using System.Text.Json.Nodes;
using Backend.Guilds;
using Backend.Simulation;
using Infrastructure.Cloud;

namespace Backend.Functions;

/// What cannot count is answered with the state as it is: a refusal would be sent again for ever.
sealed class GuildBossFunctions(BossBook bosses, GuildBook guilds, ISimulatedWorld world, IWorldContent content)
{
    const int MostMates = 2000;

    /// To gather them takes a few milliseconds each.
    readonly Dictionary<(string UserId, string CycleId, int Difficulty), JsonObject> mates = [];

    [Function("guilds-boss-getCurrentCycleData")]
    public JsonNode? GetCurrent(Call call) => State(call, bosses.Current(Category(call), call.Now), guilds.HomeOf(call.UserId));

    /// With the guild for which the player last fought in it. Of a cycle that nobody remembers there is nothing to tell.
    [Function("guilds-boss-getCycleData")]
    public JsonNode? GetCycle(Call call) =>
        bosses.Find(Category(call), call.Key("cycleId")) is { } cycle ? State(call, cycle, bosses.DeedsOf(call.UserId, cycle.id).guildId ?? guilds.HomeOf(call.UserId)) : new JsonObject();

    [Function("guilds-boss-startBattle")]
    public JsonNode? Start(Call call) => Summary(call, bosses.Current(Category(call), call.Now), Difficulty(call));

    [Function("guilds-boss-reportBattle")]
    public JsonNode? Report(Call call)
    {
        var time = Math.Min(call.Number("timestamp"), call.Now);          // the player's clock may be ahead
        var (category, difficulty, home) = (Category(call), Difficulty(call), guilds.HomeAt(call.UserId, time));
        var (damage, nonce) = (call.Number("damage"), call.Text("nonce"));
        if (nonce.Length > 64 || damage > int.MaxValue) throw Refusal.InvalidParameter("damage");
        var cycle = bosses.At(category, time, call.Now);
        if (cycle == null || home == null || call.Text("bossType") != cycle.Boss.ToLowerInvariant()) return Summary(call, cycle ?? bosses.Current(category, call.Now), difficulty);
        bosses.Count(call.UserId, home, cycle, difficulty, (int)damage, nonce, PartyOf(call), call.Now);
        return Summary(call, cycle, difficulty);
    }

    [Function("guilds-boss-getAttackerLog")]
    public JsonNode? GetLog(Call call)
    {
        var home = guilds.HomeOf(call.UserId) ?? throw Refusal.NotPermitted("The player has no guild");
        var cycle = bosses.Find(Category(call), call.Key("cycleId")) ?? throw Refusal.InvalidParameter("cycleId");
        var difficulty = Difficulty(call);
        var boss = bosses.WoundsOf(home, cycle, call.Now).bosses[difficulty];
        return new JsonObject
        {
            ["attackers"] = new JsonArray([.. boss.attackers.Select(entry => new JsonObject
            {
                ["userId"] = entry.Key,
                ["totalDamage"] = entry.Value.damage,
                ["totalEnergySpent"] = entry.Value.energy,
                ["party"] = entry.Value.party?.DeepClone() ?? (world.IsSimulated(entry.Key) ? MateIn(cycle, entry.Key, difficulty).DeepClone() : null),
            })]),
        };
    }

    /// Whom a mate leads against a boss: by the rider's rule, and the same all the while.
    JsonObject MateIn(BossCycle cycle, string userId, int difficulty)
    {
        if (cycle.factionGroup == null) difficulty = 0;           // without a rule it is always the same party
        if (mates.TryGetValue((userId, cycle.id, difficulty), out var known)) return known;
        if (mates.Count >= MostMates) mates.Clear();
        var wish = new PartyWish(StageId: content.BossStage(cycle.bossType, cycle.factionGroup), Difficulty: difficulty);
        return mates[(userId, cycle.id, difficulty)] = Plain(JsonNode.Parse(world.PartyOf(userId, wish))!);
    }

    static string Category(Call call) => call.Text("category") is (BossBook.Daily or BossBook.Weekly) and var category ? category : throw Refusal.InvalidParameter("category");

    static int Difficulty(Call call) => Array.FindIndex(BossBook.Difficulties, name => name.Equals(call.Text("difficulty"), StringComparison.OrdinalIgnoreCase)) is >= 0 and var known
        ? known : throw Refusal.InvalidParameter("difficulty");

    /// As the boards send a party, without what is worn.
    static JsonObject Plain(JsonNode party) => new()
    {
        ["power"] = party["power"]?.DeepClone(),
        ["characters"] = new JsonArray([.. party["characters"]!.AsArray().Select(hero => Figures.Of(hero!["extendedCharacter"]))]),
        ["dragon"] = party["dragon"]?["extendedCharacter"] is { } dragon ? Figures.Of(dragon) : null,
    };

    static JsonObject PartyOf(Call call) => new()
    {
        ["power"] = Math.Clamp(call.Number("power"), 0, int.MaxValue),
        ["characters"] = new JsonArray([.. (call.Data["characters"] as JsonArray ?? []).Take(5).Select(Figures.Read).OfType<JsonObject>()]),
        ["dragon"] = Figures.Read(call.Data["dragon"]),
    };

    JsonObject Summary(Call call, BossCycle cycle, int difficulty)
    {
        var deeds = bosses.DeedsOf(call.UserId, cycle.id);
        var boss = (guilds.HomeOf(call.UserId) ?? deeds.guildId) is { } guild ? bosses.WoundsOf(guild, cycle, call.Now).bosses[difficulty] : new();
        return new() { ["cycleId"] = cycle.id, ["totalDamage"] = boss.total, ["didKill"] = boss.didKill, ["playerTotalDamage"] = deeds.damage[difficulty] };
    }

    JsonObject State(Call call, BossCycle cycle, string? guildId)
    {
        var (deeds, wounds) = (bosses.DeedsOf(call.UserId, cycle.id), guildId == null ? new() : bosses.WoundsOf(guildId, cycle, call.Now));
        var data = new JsonObject
        {
            ["id"] = cycle.id,
            ["startTime"] = cycle.startTime,
            ["endTime"] = cycle.endTime,
            ["removalTime"] = cycle.removalTime,
            ["bossType"] = cycle.bossType,
            ["hasFactionGroup"] = cycle.factionGroup != null,
            ["factionGroup"] = cycle.factionGroup ?? 0,
        };
        return new()
        {
            ["cycleData"] = data,
            ["bossDataPerType"] = new JsonObject
            {
                [cycle.Boss] = Each(difficulty => new()
                {
                    ["totalDamage"] = wounds.bosses[difficulty].total,
                    ["didKill"] = wounds.bosses[difficulty].didKill,
                    ["playerTotalDamage"] = deeds.damage[difficulty],
                }),
            },
            ["lifetimeData"] = guildId == null ? null : new JsonObject
            {
                ["bossDataPerType"] = new JsonObject(BossBook.Types.Select(type =>
                {
                    var highest = bosses.HighestOpen(guildId, type);
                    return KeyValuePair.Create<string, JsonNode?>(type, Each(difficulty => new() { ["isUnlocked"] = difficulty <= highest }));
                })),
            },
        };
    }

    static JsonObject Each(Func<int, JsonObject> make) => new(BossBook.Difficulties.Select((name, difficulty) => KeyValuePair.Create<string, JsonNode?>(name, make(difficulty))));
}
