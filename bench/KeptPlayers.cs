/*
 * Reads stored saves back from disk and prints them as tables on the console, one block for each
 * play style that has a directory in the folder. The game's content must be opened first, since
 * the figures for events and passes are ratios to values in its tables. A style's saves are
 * decoded once and sorted by day. Events and bosses are then shown for all of them, while passes
 * and mini events come from the latest save alone.
 */
using Game.Dungeons;
using Game.LiveEvents;
using Game.LiveEvents.Online;
using Game.Passes;
using Game.Saves;
using Game.Saves.Files;
using Game.StaticData;
using Tests.Years;

/// Prints the progress of stored players in everything that is repeated regularly.
static class KeptPlayers
{
    [Benchmark("year prizes", "prints the saved players' results in live and mini events, passes, and against the bosses of guilds and seasons; FOLDER is that of \"year\"")]
    public static void Print(string folder)
    {
        DataLoader.Open(GameContentLoader.Load());
        foreach (var style in PlayStyle.All.Where(style => Directory.Exists(Path.Combine(folder, style.Name))))
        {
            // The directories are named by day, so their names must be whole numbers, and they are
            // sorted as such: 30, 60, 120, where text would put 120 first. A style without any
            // would make `months[^1]` throw.
            var months = Directory.GetDirectories(Path.Combine(folder, style.Name)).ToDictionary(month => int.Parse(Path.GetFileName(month)), Read).OrderBy(month => month.Key).ToList();
            Console.WriteLine($"\n{style.Name,-34}{string.Concat(months.Select(month => $"day {month.Key}".PadLeft(15)))}");
            PrintEvents(months);
            PrintPasses(months[^1].Value);
            PrintBosses(months);
            foreach (var (type, one) in months[^1].Value.MiniEventSaveDatas) Console.WriteLine($"  {type}: {(one.didClaimCompleteAllMissions ? "the great prize" : "not all quests")}");
        }
    }

    static PlayerData Read(string month) => SaveCodec.Decode(File.ReadAllBytes(Path.Combine(month, "saves", SaveFileStore.PLAYER_DATA_FILE_NAME))).playerData;

    /// Prints the points per day compared with the schedule's `pointsADay`, and the share of tiers that were reached. A save contains the events of its last
    /// month.
    static void PrintEvents(IReadOnlyList<KeyValuePair<int, PlayerData>> months)
    {
        // Takes events that ended before the save was written and aren't for guilds. The expected
        // points use the player's level in that save and the event's length in days: at 100 points
        // a day, 72 hours expect 300, so 450 points give 1.5. Events without stored tiers are left
        // out, which also keeps the share from dividing by zero.
        var config = DataLoader.Table<LiveEventScheduleConfig>();
        var reached =
            from month in months
            let data = month.Value
            from planned in data.liveEventsData
            where planned.endTime < data.lastSaveTime && planned.guild == null
            let tiers = data.liveEventsProgress.Find(one => one.EventId == planned.id)?.TierToStatus
            where tiers is { Count: > 0 }
            let points = data.actionCounters.Find(set => set.type == planned.type)?.counters.GetActionCount(planned.missionType, planned.id) ?? 0
            let expected = config.Kinds[planned.missionType].PointsADay[config.StageOf(data.level)] * (planned.endTime - planned.startTime) / (24.0 * 60 * 60 * 1000)
            select (Kind: planned.missionType, Day: month.Key, Share: tiers.Count(tier => tier != LiveEventTierStatus.InProgress) / (double)tiers.Count, Points: points / expected);
        // A month without such an event gets 15 spaces, so that later ones stay below their
        // headings.
        foreach (var kind in reached.GroupBy(one => one.Kind).OrderBy(kind => $"{kind.Key}", StringComparer.Ordinal))
            Console.WriteLine($"  {kind.Key,-32}{string.Concat(months.Select(month => kind.Where(one => one.Day == month.Key).ToList() is { Count: > 0 } own ? $"{own.Average(one => one.Points):0.0}, {own.Average(one => one.Share):0%}".PadLeft(15) : new(' ', 15)))}");
    }

    static void PrintPasses(PlayerData data)
    {
        foreach (var type in PassTypeExtensions.AllTypes)
        {
            // The last fixed tier of the latest cycle definition is the measure for all cycles, so
            // one with more points shows over 100%.
            var last = DataLoader.Table<PassConfigurationsHolder>().GetPassConfiguration(type).CycleDefinitions[^1].ProgressionConfig.LastNonRepeatingTier.MinScore;
            Console.WriteLine($"  {type}, of the points for the last level: {string.Join(' ', data.GetPassSaveData(type).perCycleData.OrderBy(cycle => cycle.Key).Select(cycle => $"{(double)cycle.Value.totalPointsGained / last:0%}"))}");
        }
    }

    /// Prints the highest unlocked difficulty and the highest damage in a battle, and the completed levels of seasonal bosses.
    static void PrintBosses(IReadOnlyList<KeyValuePair<int, PlayerData>> months)
    {
        foreach (var (day, data) in months)
        {
            var guild = data.maxDamagePerGuildBossCategoryTypeAndDifficulty?.Values.SelectMany(types => types).Select(boss => $"{boss.Key} {boss.Value.MaxBy(one => one.Key)}") ?? [];
            // Missing progress counts as level 0. A boss is listed if its text has a digit from 1
            // to 9, so 0/0/0 is dropped and 10/0/0 stays.
            var seasons = from type in RovuvodeTypeExtensions.SEASONAL_BOSS_TYPES
                          let levels = string.Join('/', type.ToCategory().Difficulties.Select(difficulty => data.rovuvodeProgressData.progressByDifficulty[difficulty]?[type]?.maxUnlockedLevel ?? 0))
                          where levels.Any(digit => digit is >= '1' and <= '9')
                          select $"{type} {levels}";
            Console.WriteLine($"  day {day}: {string.Join(", ", guild.Concat(seasons))}");
        }
    }
}
