/*
 * Lets simulated worlds grow from several seeds, and checks and times them at four ages up to ten
 * years. For each age, Run passes the time, catches up in pieces, simulates the rest, asks for a
 * page of guilds and collects what Faults finds. Afterwards it measures the stored size of a
 * year's play and lets generated parties fight. Only the faults decide the exit code; times, size
 * and battles are just printed.
 */
using System.Text.Json.Nodes;
using Backend;
using Backend.Store;
using Game.Arena;
using Game.Battles;
using Game.Battles.Flow;
using Game.Campaign;
using Game.Characters;
using Game.Cloud;
using Game.Leaderboards;
using Game.Stages;
using Infrastructure.Chance;
using Infrastructure.Cloud;
using Tests;
using Tests.Campaign;
using Tests.Players;
using Tests.Society;
using static SceneTime;

/// Measures the simulated players and their guilds over ten years, as a real user sees them.
static class WorldTime
{
    const int Levels = 100;

    /// <summary>
    /// Must ascend, because Run passes only the difference to the day before: 0, 30, 335 and 3285
    /// days.
    /// </summary>
    static readonly int[] days = [0, 30, 365, 3650];

    [Benchmark("world", "checks the simulated players and guilds, and measures the time and memory that they need")]
    public static int Run(int seeds = 25)
    {
        var inOrder = 0;
        List<double> founding = [], year = [], longest = [], pages = [];
        for (var seed = 1; seed <= seeds; seed++)
        {
            using var crowd = new Crowd(1, seed);
            // Both start afresh with each seed. Faults fills the dictionary at one age and
            // compares with it at the next.
            var (last, known) = (0, new Dictionary<string, (int Level, int Power)>());
            foreach (var day in days)
            {
                crowd.Pass(TimeSpan.FromDays(day - last));
                var pieces = Pieces(crowd.World);
                // Timed after the pieces, so it covers only the call that follows them. The
                // founding time is this call alone, while the year's time adds the pieces.
                var time = Time(crowd.World.SimulatePlayers);
                if (day == 0) founding.Add(time);
                if (day == 365)
                {
                    // The step from day 30 to day 365 covers 335 days, hence "most of a year" in
                    // the report.
                    year.Add(pieces.Sum() + time);
                    longest.Add(pieces.Append(time).Max());
                }
                last = day;
                pages.Add(Time(() => crowd.Ask(0, "guilds-getGuildsForUser", ("offset", 0))));
                // Faults is lazy: ToList makes it run to its end, including its login and its
                // update of the known people.
                var faults = Faults(crowd, known).ToList();
                if (faults.Count == 0) inOrder++;
                else Console.WriteLine($"seed {seed}, day {day}: {string.Join("; ", faults)}");
            }
        }
        Console.WriteLine($"the world's share of a first start: {Median(founding):0} ms; catching up most of a year: {Median(year):0} ms, {Median(longest):0} in the longest piece; a page of guilds: {Median(pages):0.0} ms");
        Console.WriteLine($"the backend's file after a year's play: {SizeAfterAYear() / 1_000_000.0:0.0} MB");
        Parties();
        Console.WriteLine($"worlds in order: {inOrder} of {seeds * days.Length}");
        // With 25 seeds and 4 ages, all 100 worlds must be without a fault for the exit code 0.
        return inOrder == seeds * days.Length ? 0 : 1;
    }

    /// <summary>
    /// Yields one text for each broken rule and nothing for a world in order. It also changes its
    /// arguments: it records everyone's level and power in known, and logs player 0 in with a new
    /// power.
    /// </summary>
    static IEnumerable<string> Faults(Crowd crowd, Dictionary<string, (int Level, int Power)> known)
    {
        var simulated = crowd.World.SimulatedPlayers;
        var all = simulated.NearestByDays(0, int.MaxValue);
        if (all.Count is < 1100 or > 1300) yield return $"{all.Count} active people";
        var levels = new int[Levels + 1];
        HashSet<string> names = [];
        foreach (var id in all)
        {
            var record = JsonNode.Parse(crowd.Session(0).Read($"users-public/{id}").Json!)!;
            var (level, power) = ((int)record["playerLevel"]!, (int)record["totalArmyPower"]!);
            // A level must lie between 0 and 100, or the index throws.
            levels[level]++;
            if (!names.Add((string)record["name"]!)) yield return $"two are called {record["name"]}";
            // Neither level nor power may sink between two ages. People who weren't seen before
            // have nothing to compare with.
            if (known.TryGetValue(id, out var before) && (before.Level > level || before.Power > power)) yield return $"{id} has fallen";
            known[id] = (level, power);
        }
        // Every level needs at least 50 people no more than 15 levels away: level 50 counts levels
        // 35 to 65, and level 100 only 85 to 100.
        for (var level = 1; level <= Levels; level++)
            if (levels.Where((_, other) => Math.Abs(other - level) <= 15).Sum() is < 50 and var few) yield return $"{few} near level {level}";

        var guilds = crowd.World.Transact(() => crowd.World.Store.Children("guilds")).Count;
        if (guilds is < 90 or > 110) yield return $"{guilds} guilds";
        foreach (var kind in (int[])[0, 1])
            foreach (var difficulty in (string[])["easy", "normal", "hard", "brutal", "nightmare", "ultranightmare"])
                if (Page(("joinType", kind), ("difficulty", difficulty)).Count == 0) yield return $"no guild of kind {kind} on {difficulty}";
        // Logs in with the power of a new player before asking for the page, on which at least 5
        // guilds must have 10 to 19 members and require no more than this power.
        crowd.Call(0, "users-login", ("power", 15_000));
        var lively = Page().Count(guild => (int)guild!["memberCount"]! is >= 10 and < 20 && (int)guild["requiredPower"]! <= 15_000);
        if (lively < 5) yield return $"{lively} lively guilds for a new player";

        // Asks for the first page of guilds, with the given filters added to the offset.
        JsonArray Page(params (string, object?)[] viewModels) => crowd.Ask(0, "guilds-getGuildsForUser", [("offset", 0), .. viewModels])["items"]!.AsArray();
    }

    /// The size of the world after a year in which a player visits it twice a day, as a member of a guild.
    static long SizeAfterAYear()
    {
        var folder = Directory.CreateTempSubdirectory("world").FullName;
        var path = Path.Combine(folder, "world.db");
        try
        {
            // The inner block disposes the crowd before the files are measured and the folder is
            // deleted.
            using (var crowd = new Crowd(1, seed: 1, BackendStoreFactory.Open(path)))
            {
                // Joins the first guild on the page of join type 0, so that the visits are those
                // of a member.
                crowd.Call(0, "guilds-join", ("guildId", (string)crowd.Ask(0, "guilds-getGuildsForUser", ("joinType", 0), ("offset", 0))["items"]![0]!["guildId"]!));
                for (var visit = 0; visit < 2 * 365; visit++)
                {
                    crowd.Pass(TimeSpan.FromHours(12));
                    crowd.World.SimulatePlayers();
                    crowd.Ask(0, "guilds-leaderboard-getLeaderboard", ("type", "activity"), ("spotsCount", 100));
                }
            }
            // Adds up all files in the folder, so anything that the store keeps beside the
            // database counts too.
            return new DirectoryInfo(folder).EnumerateFiles().Sum(file => file.Length);
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    /// <summary>
    /// Times 20 parties for each of six days and compares their heroes with a regular player's
    /// power. Then it counts finished battles: 4 classes on 6 days and 50 more make 74.
    /// </summary>
    static void Parties()
    {
        const int Fights = 50, Classes = 4;
        using var home = new Household(new(), content: RealContent.Tables);
        var (world, fought) = (home.Get<ISimulatedPlayersContent>(), 0);
        foreach (var day in (int[])[1, 7, 30, 90, 180, 365])
        {
            List<double> times = [], powers = [];
            for (var seed = 0; seed < 20; seed++)
            {
                var party = "";
                times.Add(Time(() => party = world.PartyOf(seed, day, new())));
                // The dragon's power is taken off, since the report is about the heroes alone. A
                // party without a dragon loses nothing.
                powers.Add((int)JsonNode.Parse(party)!["power"]! - (Shown(home, party).dragon?.Power ?? 0));
            }
            Console.WriteLine($"day {day}: a party in {Median(times):0.0} ms, its heroes with {100 * Median(powers) / world.StatsAfter(day).PartyPower:0} % of a regular player's power");
            // The day serves as the battle's seed and also picks the stage: day 365 gives the
            // stage at index 20 + 65 = 85.
            for (var kind = 0; kind < Classes; kind++) fought += Fight(home, world.PartyOf(kind, day, new(ClassId: kind)), seed: day);
        }
        // Spreads the parties over the first year, from day 0 to day 343.
        for (var seed = 0; seed < Fights; seed++) fought += Fight(home, world.PartyOf(seed, 7 * seed, new()), seed);
        Console.WriteLine($"parties that finished a battle: {fought} of {Fights + 6 * Classes}");
    }

    static OpponentPartyFactory.Team Shown(Household home, string party) => home.Get<OpponentPartyFactory>().Show(BackendJsonSerializer.Read<TowersArenaCharacterPartyDto>(party))!;

    /// Simulates a battle on a campaign stage. Returns 1 if it ended with a result.
    static int Fight(Household home, string party, int seed) =>
        Fight(home, party, RealContent.Tables.Campaign.Stages.Values.ElementAt(20 + seed % 100), seed).BattleInfo.result is BattleInfoResult.Victory or BattleInfoResult.Defeat ? 1 : 0;

    internal static BattleEngineUtils Fight(Household home, string party, IBattleStageData stage, int seed)
    {
        var team = Shown(home, party);
        // Numbers the heroes in party order, with ids from 1 and positions from 0, so that no two
        // share either.
        foreach (var (index, hero) in team.party.Index()) (hero.Data.serialId, hero.Position) = (index + 1, index);
        var info = home.BattleCreator().CreateBattleInfo(new(stage, SagaDifficulty.Normal) { playerPartyOverride = team.party, playerDragonOverride = team.dragon });
        info.IsQuickBattle = true;
        var battle = new BattleEngineUtils(info, RealContent.Tables.BattleMaps[info.BattleMap!], new DefaultGameRandom(seed));
        BattleEngine.SimulateToEnd(battle);
        home.Get<OpponentPartyFactory>().Forget();
        return battle;
    }

    /// Creates the simulated players in small pieces, as the game does in successive frames.
    static List<double> Pieces(World world)
    {
        List<double> times = [];
        // The step that reports the end is timed as well, so the list has at least one entry,
        // which Max in Run relies on.
        for (var isDone = false; !isDone;) times.Add(Time(() => isDone = world.CatchUpStep()));
        return times;
    }
}
