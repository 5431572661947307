using System.Text.Json.Nodes;
using Backend.Guilds;

namespace Backend.Functions;

/// The battles against guild bosses. A report that can't count is answered with the present state instead of an error, because the game would send a refused
/// report again and again.
sealed class GuildBossFunctions(GuildBossRepository bosses, GuildRepository guilds)
{
    /// The state of the present guild boss, as a JSON object. While he can be fought, for the player's present guild; afterwards, for the guild whose chests
    /// the player has earned.
    [Function("guilds-boss-getCurrentCycleData")]
    public object GetCurrent(Call call)
    {
        var cycle = bosses.Current(Category(call), call.Now);
        return call.Now < cycle.endTime ? State(call, cycle, guilds.GuildIdOf(call.UserId)) : End(call, cycle);
    }

    /// The state of the guild boss in the given cycle. Empty if the cycle is no longer stored.
    [Function("guilds-boss-getCycleData")]
    public object GetCycle(Call call) => bosses.Find(Category(call), call.Key("cycleId")) is { } cycle ? End(call, cycle) : new { };

    [Function("guilds-boss-startBattle")]
    public object Start(Call call) => Summary(call, bosses.Current(Category(call), call.Now), Difficulty(call));

    [Function("guilds-boss-reportBattle")]
    public object Report(Call call)
    {
        var time = call.Time("timestamp");
        var (category, difficulty, ownGuildId) = (Category(call), Difficulty(call), guilds.GuildIdAtBattle(call.UserId, time));
        var (damage, nonce) = (call.Number("damage"), call.Text("nonce"));
        if (nonce.Length > 64 || damage > int.MaxValue) throw FunctionException.InvalidParameter("damage");
        var cycle = bosses.FindCycleAt(category, time, call.Now);
        if (cycle == null || ownGuildId == null || call.Text("bossType") != cycle.Boss.ToLowerInvariant())
            return Summary(call, cycle ?? bosses.Current(category, call.Now), difficulty);
        bosses.Count(call.UserId, ownGuildId, cycle, difficulty, (int)damage, nonce, PartyOf(call), call.Now);
        return Summary(call, cycle, difficulty);
    }

    internal static string Category(Call call)
        => call.Text("category") is (GuildBossRepository.Daily or GuildBossRepository.Weekly) and var category ? category
            : throw FunctionException.InvalidParameter("category");

    internal static int Difficulty(Call call)
        => Array.FindIndex(GuildBossRepository.Difficulties,
            name => name.Equals(call.Text("difficulty"), StringComparison.OrdinalIgnoreCase)) is >= 0 and var known
        ? known : throw FunctionException.InvalidParameter("difficulty");

    static JsonObject PartyOf(Call call) => new()
    {
        ["power"] = Math.Clamp(call.Number("power"), 0, int.MaxValue),
        ["characters"] = new JsonArray([.. (call.Data["characters"] as JsonArray ?? []).Take(5).Select(HeroSummaryJson.Read).OfType<JsonObject>()]),
        ["dragon"] = HeroSummaryJson.Read(call.Data["dragon"]),
    };

    object Summary(Call call, GuildBossCycleRecord cycle, int difficulty)
    {
        var playerDamage = bosses.PlayerDamageOf(call.UserId, cycle.id);
        var guildId = guilds.GuildIdOf(call.UserId) ?? playerDamage.guildId;
        var boss = guildId == null ? new() : bosses.GuildDamageOf(guildId, cycle, call.Now).bosses[difficulty];
        return new
        {
            cycleId = cycle.id,
            totalDamage = boss.total,
            didKill = IsSlainFor(playerDamage, guildId, boss),
            playerTotalDamage = playerDamage.damage[difficulty]
        };
    }

    /// The state of the guild boss in this cycle, for the guild for which the player last fought against it. If he hasn't fought, for his present guild.
    object End(Call call, GuildBossCycleRecord cycle) => State(call, cycle, bosses.PlayerDamageOf(call.UserId, cycle.id)
        .guildId ?? guilds.GuildIdOf(call.UserId));

    object State(Call call, GuildBossCycleRecord cycle, string? guildId)
    {
        var playerDamage = bosses.PlayerDamageOf(call.UserId, cycle.id);
        var guildDamage = guildId == null ? new() : bosses.GuildDamageOf(guildId, cycle, call.Now);
        return new
        {
            cycleData = new
            {
                cycle.id,
                cycle.startTime,
                cycle.endTime,
                cycle.removalTime,
                cycle.bossType,
                hasFactionGroup = cycle.factionGroup != null,
                factionGroup = cycle.factionGroup ?? 0,
            },
            bossDataPerType = new Dictionary<string, object>
            {
                [cycle.Boss] = Each(difficulty => new
                {
                    totalDamage = guildDamage.bosses[difficulty].total,
                    didKill = IsSlainFor(playerDamage, guildId, guildDamage.bosses[difficulty]),
                    playerTotalDamage = playerDamage.damage[difficulty],
                }),
            },
            // the difficulties that the player's present guild has unlocked
            lifetimeData = guilds.GuildIdOf(call.UserId) is not { } ownGuildId ? null : new
            {
                bossDataPerType = GuildBossRepository.Types.ToDictionary(type => type, type =>
                {
                    var highest = bosses.HighestOpen(ownGuildId, type);
                    return Each(difficulty => new { isUnlocked = difficulty <= highest });
                }),
            },
        };
    }

    /// True if the guild has killed the boss, which doubles the player's chest. False if the player dealt his damage to the boss for another guild.
    static bool IsSlainFor(PlayerBossDamage playerDamage, string? guildId, GuildBossCycleDamage.Boss boss)
        => boss.didKill && (playerDamage.guildId ?? guildId) == guildId;

    static Dictionary<string, T> Each<T>(Func<int, T> make)
        => GuildBossRepository.Difficulties.Index().ToDictionary(difficulty => difficulty.Item, difficulty => make(difficulty.Index));
}
