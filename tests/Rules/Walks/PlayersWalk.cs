/*
 * Drives two or three games against one shared Sky, and compares what the games believe with the
 * records in its store. Begin logs the players in and tries to bring them into one guild, the
 * actions then change guilds, connections and time, and Check reads the store after each step.
 * Each Seat models one player: how many battles he fought, the damage he dealt and the part of it
 * that may be lost. End reconnects the games, lets time pass and restarts them, and only then
 * compares this model with the damage that the store has counted.
 */
using System.Text.Json.Nodes;
using Backend.Users;
using Game.Battles;
using Game.Battles.Results;
using Game.GuildBosses;
using Game.GuildBosses.Services;
using Game.Guilds;
using Game.Identity;
using Game.Missions;
using Game.Shell;
using Infrastructure.Wiring;
using Tests.Cloud;

namespace Tests.Walks;

/// Two or three players who share guilds and fight a guild boss, while connections are lost and games are killed.
/// Games and server must agree on the members of each guild, which has one leader, and every battle must count once.
sealed class PlayersWalk : RandomWalk
{
    /// Each battle deals twice the damage of the last one, so the sum shows which battles are missing.
    const int MostBattles = 28;

    readonly Sky sky = new();
    readonly List<Seat> seats = [];
    /// <summary>
    /// Goes up with each guild that a game tries to create, so that names differ within a story:
    /// Larks 1, Larks 2.
    /// </summary>
    int guilds;

    public override int MaxSteps => 40;

    /// <summary>
    /// The steps check their own conditions and do nothing if these don't hold, so a story stays
    /// playable when the runner leaves out earlier steps. A pair can be the same player twice,
    /// which Remove and Promote ignore.
    /// </summary>
    public override IReadOnlyList<WalkAction> Actions =>
    [
        new("Found", 5, random => Found(Any(random))),
        new("Join", 8, random => Join(Any(random), Any(random))),
        new("Leave", 4, random => Leave(Any(random))),
        new("Remove", 2, random => Remove(Any(random), Any(random))),
        new("Promote", 3, random => Promote(Any(random), Any(random))),
        new("Fight", 10, random => Fight(Any(random), random)),
        new("Task", 5, random => FinishTask(Any(random), random)),
        new("BreakLine", 6, random => Any(random).Device.GoOnline(false)),
        new("MendLine", 7, random => Any(random).Device.GoOnline(true).Pass(1)),
        new("Kill", 4, random => Restart(Any(random))),
        new("Wait", 5, random => Any(random).Device.Pass(random.Next(5, 120))),
        new("WaitForHours", 4, random => Wait(TimeSpan.FromHours(random.Next(1, 12)))),
    ];

    public override void Begin(Random random)
    {
        // The upper bound is exclusive, so this gives 2 or 3 players.
        for (var count = random.Next(2, 4); seats.Count < count;)
        {
            var device = sky.Playing(isWhole: true);
            device.Do(() => (device.Data.level, device.Data.diamonds) = (30, 100_000)).Play().Pass(2);
            device.Run(() => device.Backend.Login(device.Player!));
            // The id is taken after the login, because it is the key under which the player's
            // records are read from the store.
            seats.Add(new(device, device.UserId));
            OpenKingdom(device);
        }
        Found(seats[0]);
        // With a common guild from the start, Remove and Promote have somebody to act on in the
        // first steps.
        foreach (var guest in seats.Skip(1)) Join(guest, seats[0]);
    }

    public override void Check()
    {
        seats.ForEach(seat => seat.Device.Pass(1));
        // Only guilds named in a player's own record are visited. OfType drops the players without
        // a guild.
        foreach (var guild in seats.Select(HomeOf).OfType<string>().Distinct())
        {
            var members = Read($"guilds/{guild}")!["members"]!.AsObject().Select(member => member.Key).ToList();
            var records = members.Select(member => Read($"{UserRecords.Full}/{member}")).OfType<JsonNode>().ToList();
            // Keeps only the ranks of members whose record names this guild in return. If A and B
            // are members but B's record names no guild, there are two records and one rank, and
            // the next line fails.
            var ranks = records.Where(record => (string?)record["guild"]?["guildId"] == guild).Select(record => (GuildRank)(int)record["guild"]!["rank"]!).ToList();
            Ensure(ranks.Count == records.Count, "A guild has a member who doesn't know of it");
            // Compares two yes-or-no answers, so it fails in both directions: a record without a
            // membership, and a membership without a record.
            Ensure(seats.TrueForAll(seat => (HomeOf(seat) == guild) == members.Contains(seat.Id)), "A player belongs to a guild that doesn't know of him");
            Ensure(ranks.Count(rank => rank == GuildRank.Leader) == 1, $"A guild has {ranks.Count(rank => rank == GuildRank.Leader)} leaders");
        }
    }

    /// Waits until everything is reported.
    public override void End()
    {
        seats.ForEach(seat => seat.Device.GoOnline(true));
        // Five short rounds instead of one long wait for each player, so that every game also runs
        // after the others have moved on.
        for (var minutes = 0; minutes < 5; minutes++) seats.ForEach(seat => seat.Device.Pass(60));
        // Must come before the restart, since it is about what the open games have learned while
        // running.
        foreach (var seat in seats) Ensure(seat.Online.GuildId == HomeOf(seat), "An open game knows of another guild than the server");
        seats.ForEach(Restart);
        // Stops as soon as no game has unreported battles. The limit keeps a stuck report from
        // hanging the test; missing damage then shows in the comparison below, unless it is
        // uncertain.
        for (var frame = 0; frame < 3000 && seats.Exists(seat => seat.Device.Data.UnreportedGuildBossBattles.Count > 0); frame++)
        {
            Thread.Sleep(1);                                      // saves are written on other threads
            seats.ForEach(seat => seat.Device.Frames(1));
        }
        foreach (var seat in seats)
        {
            // Adds up all cycles of the player, because Wait can carry a story from one cycle into
            // the next.
            var counted = sky.World.Transact(() => sky.World.Store.Children($"boss-own/{seat.Id}")).Sum(cycle => cycle.Parse()["damage"]!.AsArray().Sum(damage => (long)damage!));
            // Each battle is one bit, and uncertain bits are set on both sides, so they can't
            // matter. With 111 dealt and 010 uncertain, 101 and 111 pass, but 011 fails because
            // the third battle is missing. A battle that counts twice carries into the next bit: 1
            // becomes 10.
            Ensure((counted | seat.Uncertain) == (seat.Dealt | seat.Uncertain), $"Of the damage {seat.Dealt:b} counts {counted:b}");
            Ensure(!seat.Online.HasGuild || !seat.Device.Data.GuildActivitiesData.UpdateData.hasData, "A finished task is never reported");
        }
    }

    public override void Dispose() => sky.Dispose();

    static void Ensure(bool isTrue, string fallback)
    {
        if (!isTrue) throw new InvalidOperationException(fallback);
    }

    Seat Any(Random random) => seats[random.Next(seats.Count)];
    JsonNode? Read(string path) => sky.World.Transact(() => sky.World.Store.Read(path));
    /// <summary>
    /// The guild according to the server. Seat.Online tells what the game believes, and the two may
    /// differ while a connection is lost.
    /// </summary>
    string? HomeOf(Seat seat) => (string?)Read($"{UserRecords.Full}/{seat.Id}")?["guild"]?["guildId"];

    void Found(Seat seat)
    {
        if (seat.Online.HasGuild) return;
        seat.Device.Run(() => seat.Device.Get<PlayerGuildService>().Create(new()
        {
            displayName = $"Larks {++guilds}",
            tag = "LARK",
            description = "",
            joinType = GuildJoinType.Open,
            banner = new() { color = "B3392FFF", symbol = 1 },
            totalDaysToAutoKick = AutoKickOutLimit.TwoWeeks,
        }));
    }

    void Join(Seat seat, Seat other)
    {
        if (!seat.Online.HasGuild && HomeOf(other) is { } guild) seat.Device.Run(() => seat.Device.Get<IGuildBackendServices>().JoinGuild(guild));
    }

    void Leave(Seat seat)
    {
        // Leaving may fail, for example without a connection. The result only goes into the log,
        // and Check judges the state that follows.
        if (seat.Online.HasGuild) Tell($"    {(seat.Device.Run(() => seat.Device.Get<PlayerGuildService>().Leave()) ? "has left" : "stays")}");
    }

    /// Battles that the removed player hasn't reported yet only count if he has a new guild when his game reports them.
    void Remove(Seat leader, Seat other)
    {
        // Asks the server's records, not the games. The rank isn't looked at, so ordinary members
        // try this too.
        if (leader == other || HomeOf(leader) is not { } guild || HomeOf(other) != guild) return;
        // Only a removal that succeeded makes damage uncertain. Unreported battles of 4 and 8 set
        // the bits 1100.
        if (leader.Device.Run(() => leader.Device.Get<IGuildBackendServices>().RemovePlayer(guild, other.Id)).IsOk)
            other.Uncertain |= other.Device.Data.UnreportedGuildBossBattles.Sum(battle => (long)battle.damage);
    }

    void Promote(Seat leader, Seat other)
    {
        // The rank sent along is the one in the server's record at this moment. It goes through
        // int because a JSON node has no cast to an enum.
        if (leader != other && HomeOf(leader) is { } guild && HomeOf(other) == guild)
            leader.Device.Run(() => leader.Device.Get<IGuildBackendServices>().PromoteMember(guild, other.Id, (GuildRank)(int)Read($"{UserRecords.Full}/{other.Id}")!["guild"]!["rank"]!));
    }

    /// The connection may be lost during the battle.
    void Fight(Seat seat, Random random)
    {
        var device = seat.Device;
        // With 28 battles the last one deals 1 << 27, and the sum stays below 1 << 28, so no
        // damage overflows an int.
        if (!seat.Online.HasGuild || HomeOf(seat) == null || seat.Battles == MostBattles) return;
        if (!device.Run(() => device.Get<IGuildBossDataManager>().LoadCurrentCycleDataAsync(GuildBossCategory.DailyGuildBoss)).IsSuccess) return;
        // Comes after loading the cycle, which has to succeed for a battle to begin.
        if (random.Next(3) == 0) device.GoOnline(false);
        device.Do(() =>
        {
            var battle = new BattleInfo(device.Player!.AllCharacters, [])
            {
                localPlayer = device.Player,
                StageData = device.Get<GuildBossStageFactory>().Make(GuildBossCategory.DailyGuildBoss, GuildBossType.Spider, GuildBossDifficulty.Easy, null),
                guildBossCategory = GuildBossCategory.DailyGuildBoss,
                guildBossType = GuildBossType.Spider,
                guildBossDifficulty = GuildBossDifficulty.Easy,
            };
            // A refused battle leaves Battles and Dealt alone, so no bit is used up.
            if (!device.Get<IGuildBossBattleService>().TryBeginBattle(battle)) return;
            var damage = 1 << seat.Battles++;
            battle.guildBossDamageData = new(damage, false, 1_000_000);
            device.Get<IBattleCompletedHandler>().Execute(battle.result = BattleInfoResult.Defeat, battle);
            seat.Dealt += damage;
            Tell($"    deals {damage:b}");
        });
    }

    void FinishTask(Seat seat, Random random)
    {
        var tasks = seat.Device.Get<IPlayerSideQuestManager>().GetActiveSideQuests(SideQuestType.GuildActivity, []).FindAll(task => task.status != QuestStatus.Claimed);
        if (!seat.Online.HasGuild || tasks.Count == 0) return;
        seat.Device.Do(() =>
        {
            var task = tasks[random.Next(tasks.Count)];
            // Sets the status directly, without playing the task. The claim then goes through the
            // game's own code, and End checks that no update is left over.
            task.status = QuestStatus.Completed;
            seat.Device.Get<MissionRewardClaimer>().Claim(task);
        });
    }

    void Wait(TimeSpan time)
    {
        // Moves the common clock in one leap, without running the games in between, unlike the
        // step that passes time on one device.
        sky.Clock.Now += time;
        sky.World.SimulatePlayers();
    }

    void Restart(Seat seat)
    {
        seat.Device.GoOnline(true).Start();
        OpenKingdom(seat.Device);
    }

    /// <summary>
    /// Builds a child container under the name of the empire scene and installs only the results of
    /// guild bosses in it. It hangs on the device's current container, so it has to be repeated
    /// after each start.
    /// </summary>
    static void OpenKingdom(Device device) => device.Do(() =>
    {
        var kingdom = new Container(IGameSceneManager.EMPIRE_SCENE, device.Get<Container>());
        new GuildBossResultsInstaller().Install(kingdom);
        kingdom.Start();
    }).Pass(20);

    sealed class Seat(Device device, string id)
    {
        public Device Device => device;
        public string Id => id;
        public int Battles { get; set; }
        public long Dealt { get; set; }
        /// The part of this damage that may be lost.
        public long Uncertain { get; set; }
        /// <summary>
        /// Looked up at each access instead of being kept, so that it belongs to the running game
        /// after a restart too. Needs a player who has logged in.
        /// </summary>
        public ArenaPlayer Online => device.Get<ArenaManager>().LocalArenaPlayer!;
    }
}
