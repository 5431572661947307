using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Backend.Store;
using Backend.Users;
using Infrastructure.Cloud;

namespace Backend.Guilds;

/// Stores for each day and week which guild bosses can be fought, and the damage that each player and guild has dealt to them.
sealed class GuildBossRepository(BackendStore store, GuildRepository guilds, SimulatedPlayerRepository simulatedPlayers,
    ISimulatedPlayersContent content)
{
    public const string Daily = "DailyGuildBoss", Weekly = "WeeklyGuildBoss", Spider = "Spider";
    public static readonly string[] Difficulties = ["Easy", "Normal", "Hard", "Brutal", "Nightmare", "UltraNightmare"];
    public static readonly string[] Types = [Spider, "PestilenceRider", "WarRider", "FamineRider", "DeathRider"];

    const long Hour = 60 * 60 * 1000, Day = 24 * Hour, Week = 7 * Day, FirstMonday = 1_767_571_200_000;
    const int KeysAtFirst = 2, Riders = 4, Leagues = 4, KeysPerFavor = 3, CyclesKept = 400;

    const double ShareOfKeysSpent = .33, ShareOfGoodDays = .68;

    /// The current cycle of the daily or the weekly guild boss, which is the period in which the guilds fight him. Begins a new one when the last is over. No
    /// cycle's id is used twice, even when the clock was set back.
    public GuildBossCycleRecord Current(string category, long now)
    {
        var last = store.Read<GuildBossCycleRecord>($"boss-cycles/{category}");
        if (last != null && last.announced <= now && now < last.Gone) return last;
        var next = Make(category, (last?.number ?? 0) + 1, now);
        store.Write($"boss-cycles/{category}", next);
        store.Write($"boss-past/{next.id}", next);
        if (next.number > CyclesKept) store.Delete($"boss-past/{Name(category, next.number - CyclesKept)}");
        return next;
    }

    public GuildBossCycleRecord? Find(string category, string id)
        => store.Read<GuildBossCycleRecord>($"boss-past/{id}") is { } cycle && cycle.id == Name(category, cycle.number) ? cycle : null;

    /// The record of the day or week of guild bosses to which a battle belongs that ended at this time. Battles against weekly bosses may end an hour late.
    /// Null if there is no such record.
    public GuildBossCycleRecord? FindCycleAt(string category, long time, long now)
    {
        var current = Current(category, now);
        for (var number = current.number; number > Math.Max(0, current.number - CyclesKept); number--)
            if (store.Read<GuildBossCycleRecord>($"boss-past/{Name(category, number)}") is { } cycle && cycle.startTime <= time
                && time < cycle.endTime + (category == Weekly ? Hour : 0)) return cycle;
        return null;
    }

    /// The highest boss difficulty that is open to the guild. A guild that is older than the guild bosses counts as having beaten those for which its members
    /// are strong enough.
    public int HighestOpen(string guildId, string type)
    {
        if (store.Read<Dictionary<string, int>>($"boss-unlocks/{guildId}")?.TryGetValue(type, out var open) == true) return open;
        if (guilds.Find(guildId) is not { difficulty: > 0 } guild) return 0;
        var boss = Array.IndexOf(Types, type);
        var powers = guild.members.Keys.Where(simulatedPlayers.Exists)
            .Select(member => simulatedPlayers.StatsOf(SimulatedPlayerRepository.NumberOf(member)).PartyPower).ToList();
        var beaten = Enumerable.Range(0, Difficulties.Length - 1).Reverse().Where(level =>
            powers.Sum(power => (double)content.BossDamage(power, boss, level)) * KeysPerCycle(boss) * ShareOfKeysSpent >= content.BossHealth(boss, level))
            .Append(-1).First();
        Write(guild, type, beaten + 1);
        return beaten + 1;
    }

    /// The damage that a player has dealt to the guild boss in a cycle, and the guild for which he fought last.
    public PlayerBossDamage PlayerDamageOf(string userId, string cycleId) => store.Read<PlayerBossDamage>($"boss-own/{userId}/{cycleId}") ?? new();

    /// The damage that the guild has dealt in this cycle, with that of its simulated members up to now.
    public GuildBossCycleDamage GuildDamageOf(string guildId, GuildBossCycleRecord cycle, long now)
    {
        var damage = store.Read<GuildBossCycleDamage>($"boss-guilds/{guildId}/{cycle.id}") ?? new() { until = cycle.startTime };
        var (until, before) = (Math.Min(now, cycle.endTime), damage.Total);
        if (until <= damage.until || guilds.Find(guildId) is not { } guild) return damage;
        foreach (var member in guild.members.Where(member => simulatedPlayers.Exists(member.Key)))
            Fight(guildId, cycle, damage, member.Key, Math.Max(member.Value.since, damage.until), until);
        damage.until = until;
        Keep($"boss-guilds/{guildId}", cycle, damage);
        if (damage.Total != before) guilds.PublishNews(guild, GuildNewsTopic.Bosses);
        return damage;
    }

    /// Adds a battle's damage to that of the player and his guild. A battle counts once, however often and for whatever cycle it is reported.
    public void Count(string userId, string guildId, GuildBossCycleRecord cycle, int difficulty, int damage, string nonce, JsonNode party, long now)
    {
        if (damage < 0 || difficulty > HighestOpen(guildId, cycle.Boss) || !store.MarkSeen("boss-battles", $"{userId}/{nonce}")) return;
        var (playerDamage, guildDamage) = (PlayerDamageOf(userId, cycle.id), GuildDamageOf(guildId, cycle, now));
        Hit(guildId, cycle, guildDamage, userId, difficulty, damage, party);
        Keep($"boss-guilds/{guildId}", cycle, guildDamage);
        playerDamage.guildId = guildId;
        playerDamage.damage[difficulty] = Sum(playerDamage.damage[difficulty], damage);
        Keep($"boss-own/{userId}", cycle, playerDamage);
        if (guilds.Find(guildId) is { } guild) guilds.PublishNews(guild, GuildNewsTopic.Bosses);
    }

    void Hit(string guildId, GuildBossCycleRecord cycle, GuildBossCycleDamage guildDamage, string userId, int difficulty, int damage, JsonNode? party)
    {
        var boss = guildDamage.bosses[difficulty];
        var row = boss.attackers.TryGetValue(userId, out var known) ? known : boss.attackers[userId] = new();
        (row.damage, row.energy, row.party) = (Sum(row.damage, damage), row.energy + 1, party ?? row.party);
        boss.total = Sum(boss.total, damage);
        if (boss.didKill || boss.total < content.BossHealth(cycle.bossType, difficulty)) return;
        boss.didKill = true;
        Open(guildId, cycle.Boss, difficulty + 1);
    }

    void Open(string guildId, string type, int difficulty)
    {
        if (difficulty < Difficulties.Length && difficulty > HighestOpen(guildId, type) && guilds.Find(guildId) is { } guild) Write(guild, type, difficulty);
    }

    void Write(Guild guild, string type, int highestOpen)
    {
        var open = store.Read<Dictionary<string, int>>($"boss-unlocks/{guild.guildId}") ?? [];
        open[type] = highestOpen;
        store.Write($"boss-unlocks/{guild.guildId}", open);
        if (type != Spider || guild.difficulty == highestOpen) return;
        guild.difficulty = highestOpen;
        guilds.Save(guild);
    }

    static int HoursPerKey(int boss) => boss == 0 ? 6 : 12;
    static int KeysPerCycle(int boss) => KeysAtFirst + (boss == 0 ? 24 : 5 * 24) / HoursPerKey(boss);

    /// Lets a simulated guild member fight against guild bosses in its play sessions of this period, as often as it has keys, which are the price of a
    /// battle. It fights the boss with the best chest for itself, except for every third battle, which goes to the easiest boss still alive. The highest
    /// unlocked boss waits until the one below it is defeated.
    void Fight(string guildId, GuildBossCycleRecord cycle, GuildBossCycleDamage damage, string userId, long from, long until)
    {
        // On two of three days the simulated members fight as often as they can. On the third the boss survives unless real players defeat it.
        var isGoodDay = simulatedPlayers.Chance(guildId, "boss", cycle.id) < ShareOfGoodDays;
        var rest = isGoodDay ? 0 : .03 + .25 * simulatedPlayers.Chance(guildId, "boss-rest", cycle.id);
        // a session counts when it ends, so also one that began before the last look
        foreach (var playSessionPeriod in simulatedPlayers.PlaySessions(userId, from - Hour, until)
            .Where(playSessionPeriod => playSessionPeriod.End > from && playSessionPeriod.End <= until))
        {
            var spent = damage.bosses.Sum(boss => boss.attackers.GetValueOrDefault(userId)?.energy ?? 0);
            var keys = KeysAtFirst + (int)((playSessionPeriod.End - cycle.startTime) / (HoursPerKey(cycle.bossType) * Hour)) - spent;
            for (var turn = 0; turn < Math.Min(isGoodDay ? 3 : 2, keys); turn++)
            {
                var power = simulatedPlayers.StatsOf(SimulatedPlayerRepository.NumberOf(userId)).PartyPower;
                var luck = (isGoodDay ? .9 : .7) + .4 * simulatedPlayers.Chance(userId, "boss", $"{cycle.id}/{spent + turn}");
                var highest = HighestOpen(guildId, cycle.Boss);
                if (highest > 0 && !damage.bosses[highest - 1].didKill) highest--;
                var aliveDifficulty = (spent + turn) % KeysPerFavor == 0 ? Array.FindIndex(damage.bosses, 0, highest, boss => !boss.didKill) : -1;
                var difficulty = aliveDifficulty >= 0 ? aliveDifficulty : Enumerable.Range(0, highest + 1).Reverse()
                    .MaxBy(level => content.BossChest(KeysPerCycle(cycle.bossType) * content.BossDamage(power, cycle.bossType, level), cycle.bossType, level));
                if (!isGoodDay && difficulty == highest
                    && DamageBySimulated(damage.bosses[difficulty]) > (1 - rest) * content.BossHealth(cycle.bossType, difficulty)) continue;
                Hit(guildId, cycle, damage, userId, difficulty, (int)(luck * content.BossDamage(power, cycle.bossType, difficulty)), party: null);
            }
        }
    }

    double DamageBySimulated(GuildBossCycleDamage.Boss boss) => boss.attackers.Where(row => simulatedPlayers.Exists(row.Key))
        .Sum(row => (double)row.Value.damage);

    /// Creates a cycle. The daily boss, the spider, lasts from midnight to midnight. The weekly rider is announced on Monday, can be fought from Tuesday to
    /// Saturday, and pays rewards until the end of Sunday.
    static GuildBossCycleRecord Make(string category, int number, long now)
    {
        if (category == Daily)
        {
            var day = now / Day * Day;
            return new() { id = Name(category, number), number = number, announced = day, startTime = day, endTime = day + Day };
        }
        var week = (int)Math.Floor((now - FirstMonday) / (double)Week);
        var monday = FirstMonday + week * Week;
        var turn = (week % (Riders * Leagues) + Riders * Leagues) % (Riders * Leagues);
        return new()
        {
            id = Name(category, number),
            number = number,
            announced = monday,
            startTime = monday + Day,
            endTime = monday + 6 * Day,
            removalTime = monday + Week,
            bossType = 1 + turn % Riders,
            factionGroup = (turn + turn / Riders) % Leagues,
        };
    }

    static string Name(string category, int number) => $"{(category == Daily ? "day" : "week")}-{number}";

    static int Sum(int a, int b) => (int)Math.Min(int.MaxValue, (long)a + b);

    /// Stores a value of a player or guild for this cycle of a guild boss, and deletes the value of the oldest stored cycle.
    void Keep<T>(string owner, GuildBossCycleRecord cycle, T value)
    {
        store.Write($"{owner}/{cycle.id}", value);
        store.Delete($"{owner}/{Name(cycle.bossType == 0 ? Daily : Weekly, cycle.number - CyclesKept)}");
    }
}

sealed class GuildBossCycleRecord : StoredRecord
{
    public string id = "";
    public int number, bossType;
    public int? factionGroup;
    public long announced, startTime, endTime, removalTime;

    [JsonIgnore] public string Boss => GuildBossRepository.Types[bossType];
    [JsonIgnore] public long Gone => removalTime != 0 ? removalTime : endTime;
}

/// The damage that a player has dealt to the guild boss of one day or week, by difficulty.
sealed class PlayerBossDamage : StoredRecord
{
    public string? guildId;
    public int[] damage = new int[GuildBossRepository.Difficulties.Length];
}

/// The damage that the members of a guild have dealt to its boss during one cycle, on each difficulty.
sealed class GuildBossCycleDamage : StoredRecord
{
    /// The time up to which the battles of simulated guild members are included in the damage to the guild boss. Unix milliseconds.
    public long until;
    public Boss[] bosses = [.. GuildBossRepository.Difficulties.Select(_ => new Boss())];

    [JsonIgnore] public long Total => bosses.Sum(boss => (long)boss.total);

    public sealed class Boss
    {
        public int total;
        public bool didKill;
        public Dictionary<string, Attacker> attackers = [];
    }

    public sealed class Attacker
    {
        public int damage, energy;
        public JsonNode? party;
    }
}
