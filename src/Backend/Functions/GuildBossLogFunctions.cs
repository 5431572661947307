using System.Text.Json.Nodes;
using Backend.Arenas;
using Backend.Guilds;
using Backend.Users;
using Infrastructure.Cloud;
using static Backend.Functions.GuildBossFunctions;

namespace Backend.Functions;

/// The log of a guild's boss battles: who fought, and with which party.
sealed class GuildBossLogFunctions(GuildBossRepository bosses, GuildRepository guilds, SimulatedPlayerRepository simulatedPlayers,
    ISimulatedPlayersContent content)
    : IPendingBattleSource
{
    const int MaxMembers = 2000;

    readonly Dictionary<(string UserId, string CycleId, int Difficulty), JsonObject> members = [];

    [Function("guilds-boss-getAttackerLog")]
    public object GetLog(Call call)
    {
        var ownGuildId = guilds.GuildIdOf(call.UserId) ?? throw FunctionException.NotPermitted("The player has no guild");
        var cycle = bosses.Find(Category(call), call.Key("cycleId")) ?? throw FunctionException.InvalidParameter("cycleId");
        var difficulty = Difficulty(call);
        return new
        {
            attackers = bosses.GuildDamageOf(ownGuildId, cycle, call.Now).bosses[difficulty].attackers.Select(entry => new
            {
                userId = entry.Key,
                totalDamage = entry.Value.damage,
                totalEnergySpent = entry.Value.energy,
                party = entry.Value.party ?? (simulatedPlayers.Exists(entry.Key) ? SimulatedParty(cycle, entry.Key, difficulty) : null),
            }),
        };
    }

    /// Returns the next simulated guild member whose party must still be created before the log of boss battles can be opened. Null if there is none.
    /// Creating a party takes some milliseconds, so only one is created per frame.
    public PendingBattleSimulation? NextBattle(string userId, long now) => guilds.GuildIdOf(userId) is not { } ownGuildId ? null :
        (from category in (string[])[GuildBossRepository.Daily, GuildBossRepository.Weekly]
         let cycle = bosses.Current(category, now)
         from boss in bosses.GuildDamageOf(ownGuildId, cycle, now).bosses.Index()
         from mate in boss.Item.attackers
         where mate.Value.party == null && simulatedPlayers.Exists(mate.Key) && !members.ContainsKey(Key(cycle, mate.Key, boss.Index))
         select new PendingBattleSimulation(() => true, _ => SimulatedParty(cycle, mate.Key, boss.Index))).FirstOrDefault();

    /// The key under which a simulated member's party is kept. Against the daily boss it is the same party at every difficulty.
    static (string UserId, string CycleId, int Difficulty) Key(GuildBossCycleRecord cycle, string userId, int difficulty)
        => (userId, cycle.id, cycle.factionGroup == null ? 0 : difficulty);

    /// The party with which a simulated member fights a boss. Against the weekly boss it follows that boss's restrictions. It stays the same for the whole
    /// cycle.
    JsonObject SimulatedParty(GuildBossCycleRecord cycle, string userId, int difficulty)
    {
        var key = Key(cycle, userId, difficulty);
        if (members.TryGetValue(key, out var known)) return known;
        if (members.Count >= MaxMembers) members.Clear();
        var requirements = cycle.factionGroup is { } league ? new SimulatedPartyRequirements(StageId: content.BossStage(cycle.bossType, league),
            Difficulty: difficulty) : new();
        return members[key] = Plain(JsonNode.Parse(simulatedPlayers.PartyOf(userId, requirements))!);
    }

    /// The party in the form in which a leaderboard sends it, but without artifacts.
    static JsonObject Plain(JsonNode party) => new()
    {
        ["power"] = party["power"]?.DeepClone(),
        ["characters"] = new JsonArray([.. party["characters"]!.AsArray().Select(hero => HeroSummaryJson.Of(hero!["extendedCharacter"]))]),
        ["dragon"] = party["dragon"]?["extendedCharacter"] is { } dragon ? HeroSummaryJson.Of(dragon) : null,
    };
}
