/*
 * Lets players of different styles live day after day, and reports how they progress, what they
 * spend and where they get stuck. The benchmarks choose styles, seeds and starting points, and
 * each player runs in a single loop that gathers one Standing per evening into a Year. The
 * overload for several styles runs them in parallel, prints them one by one and returns the exit
 * code. The printing methods read everything from the finished Year, which derives stages,
 * novelties and spent shares from its evenings.
 */
using System.Diagnostics;
using Tests.Years;

/// Simulates a year of play for different players.
static class YearOfPlay
{
    /// The days on which the regular player's progress is printed. Other players are shown on days on which they should have the same progress.
    static readonly int[] shownDays = [1, 3, 7, 14, 30, 60, 90, 180, 365];

    /// <summary>
    /// All of these are in days, also FirstWeeks, which stands for three weeks. A wait is long from
    /// the fourth evening on.
    /// </summary>
    const int DaysToAKeep = 30, FirstWeek = 7, FirstWeeks = 21, DaysToSpend = 10, LongWait = 3;

    /// <summary>
    /// No player or "all" selects every style; otherwise the name must match exactly.
    /// </summary>
    [Benchmark("year", "lets a casual, a regular and a devoted player play for a year or some DAYS, and prints their progress, the sources and sinks of goods, and errors. PLAYER is one of them or \"all\", and FOLDER saves them every month")]
    public static int Play(int days = 365, string? player = null, string? folder = null) =>
        Play([.. PlayStyle.All.Where(style => player is null or "all" || style.Name == player)], style => Play(new(style), days, folder), days);

    [Benchmark("year from", "continues with a saved player; FOLDER is, for example, /tmp/year/regular/180")]
    public static int GoOn(string folder, int days, string? newFolder = null)
    {
        // Reads the path that Play has saved to: the last part is the day and its parent the
        // style, so /tmp/year/regular/180 gives 180 and "regular". A slash at the end would leave
        // no day to parse.
        var (day, name) = (int.Parse(Path.GetFileName(folder)), Path.GetFileName(Path.GetDirectoryName(folder)));
        return Play([PlayStyle.All.Single(style => style.Name == name)], style => Play(new(style, day: day, kept: folder), days, newFolder), days);
    }

    [Benchmark("year rhythm", "lets four regular players play 90 days, and prints their stages a day and where they are stuck")]
    public static void TellRhythm(int days = 90, int players = 4, int seed = 1)
    {
        // Each player has his own seed, from seed upwards, and his own task. Printing waits for
        // all of them, so the output stays in the order of the seeds.
        var years = Enumerable.Range(seed, players).Select(dice => Task.Run(() => (Dice: dice, Year: Play(new(PlayStyle.Regular, dice), days, folder: null)))).ToArray();
        Task.WaitAll(years);
        foreach (var (dice, year) in years.Select(each => each.Result))
        {
            Console.WriteLine($"\nseed {dice}: {string.Join(", ", year.Evenings.Where(evening => IsShown(PlayStyle.Regular, evening.Day)).Select(evening => $"day {evening.Day} {evening.Campaign}"))}");
            PrintStages(year);
        }
    }

    [Benchmark("year choices", "prints how many stages regular players are behind after two weeks if they don't use gear upgrades, talents, scrolls and potions")]
    public static void TellChoices(int days = 14, int players = 4, int seed = 1)
    {
        // Both styles play with the same seeds, so the numbers can be compared pair by pair.
        var (careful, careless) = (StagesOf(PlayStyle.Regular), StagesOf(PlayStyle.Careless));
        Console.WriteLine($"won by day {days}: {string.Join(' ', careful)}; without gear upgrades, talents, scrolls and potions: {string.Join(' ', careless)}");
        // Whole-number division: 400 stages against 300 give 100 - 30,000 / 400 = 25 %. A fraction
        // is rounded up to the next percent.
        Console.WriteLine($"stages that are missing: {100 - 100 * careless.Sum() / careful.Sum()} % (goal 25)");

        // AsOrdered keeps the results in the order of the seeds although they are played in
        // parallel. The last evening's total is taken, so at least one day must be played.
        int[] StagesOf(PlayStyle style) => [.. Enumerable.Range(seed, players).AsParallel().AsOrdered().Select(dice => Play(new(style, dice), days, folder: null).Evenings[^1].StagesWon)];
    }

    /// <summary>
    /// Plays each style in its own task and prints only when all have finished, so that the tables
    /// don't mix. Returns 0 only if no day of any player had a fault.
    /// </summary>
    static int Play(PlayStyle[] styles, Func<PlayStyle, Year> play, int days)
    {
        var watch = Stopwatch.StartNew();
        var years = styles.Select(style => Task.Run(() => play(style))).ToArray();
        Task.WaitAll(years);
        // The tasks are in the order of the styles, so Zip pairs each year with its own style.
        foreach (var (style, year) in styles.Zip(years.Select(each => each.Result))) Print(style, year);
        Console.WriteLine($"{watch.Elapsed.TotalMinutes:0.0} minutes, {Environment.CpuUsage.TotalTime.TotalMinutes:0.0} of a processor, {years.Sum(year => year.Result.Battles)} battles");
        var good = years.Sum(year => year.Result.GoodDays);
        Console.WriteLine($"days without a wall or a fault: {good} of {days * styles.Length}");
        // Uses the regular player, if he was simulated.
        Console.WriteLine($"days without a stage: {years[styles.IndexOf(PlayStyle.Regular) is > 0 and var regular ? regular : 0].Result.StagesADay.Count(won => won.Stages == 0)}");
        return good == days * styles.Length ? 0 : 1;
    }

    /// <summary>
    /// Takes over the lord and disposes him at the end, even after an exception; callers must not
    /// use him again.
    /// </summary>
    static Year Play(Lord lord, int days, string? folder)
    {
        using var leaving = lord;
        var (name, evenings, goodDays) = (lord.Style.Name, new List<Standing>(), 0);
        for (var day = 0; day < days; day++)
        {
            lord.Live();
            evenings.Add(lord.Standing!);
            if (lord.Faults.Count == 0) goodDays++;
            // Progress goes to the error stream, so that a redirected report stays free of it.
            if (IsShown(lord.Style, lord.Day)) Console.Error.WriteLine($"{name} has played {lord.Day} days: level {lord.Standing!.Level}, {lord.Standing.Campaign}");
            foreach (var error in lord.Faults) Console.WriteLine($"{name}, day {lord.Day}: {error}");
            // Uses the lord's own day, not the loop's, so a player continued from day 180 is kept
            // on day 210 and GoOn can continue from there.
            if (folder != null && lord.Day % DaysToAKeep == 0) lord.Manor.Keep(Path.Combine(folder, name, $"{lord.Day}"));
        }
        return new(evenings, lord.Witness.Goods, lord.Battles, goodDays);
    }

    /// <summary>
    /// Stretches the shown days by the style's pace: at a pace of 0.5, day 30 is shown on day 15.
    /// Halves round to the even number, so day 3 becomes 1.5 and then 2.
    /// </summary>
    static bool IsShown(PlayStyle style, int day) => shownDays.Any(shown => (int)Math.Round(shown * style.Pace) == day);

    static void Print(PlayStyle style, Year year)
    {
        // The first and last evenings are always shown, even if the run starts or ends between the
        // shown days.
        var shown = year.Evenings.Where(evening => IsShown(style, evening.Day) || evening == year.Evenings[0] || evening == year.Evenings[^1]).ToList();
        Console.WriteLine();
        Row(style.Name, evening => $"day {evening.Day}");
        Row("player level", evening => $"{evening.Level}");
        Row("campaign", evening => evening.Campaign);
        Row("best five: level", evening => $"{evening.BestFiveLevel:0}");
        Row("their rank, ascension", evening => $"{evening.Rank:0.0}, {evening.Ascension:0.0}");
        Row("their gear, rank + level", evening => $"{evening.GearRank:0.0} + {evening.GearLevel:0}");
        Row("castle", evening => $"{evening.Castle}");
        Row("party power, thousands", evening => $"{evening.Power / 1000.0:0.0}");
        Row("heroes, dragons known", evening => $"{evening.Heroes}, {evening.Dragons}");
        Row("a night's gold, in quests", evening => $"{evening.Night:0.0}");
        Row("gold, thousands; diamonds", evening => $"{evening.Gold / 1000}; {evening.Diamonds}");
        foreach (var evening in shown) Console.WriteLine($"on day {evening.Day} the best are {evening.Party}");
        Console.WriteLine();
        PrintRhythm(year);
        Row("of what came ten days before, % is spent", evening => $"{evening.Day}");
        // Compares what was spent up to an evening with the income up to ten days before. If 200
        // had come by day 20, and by day 30 260 had come and 100 are left, 160 / 200 = 80 % is
        // printed. The cell stays empty if that earlier evening is missing or nothing had come.
        foreach (var rewardName in year.Evenings[^1].Goods.Keys.Order(StringComparer.Ordinal)) Row(rewardName, evening => year.SpentShare(rewardName, evening, DaysToSpend) is { } share ? $"{100 * share:0}" : "");
        Console.WriteLine();
        // One line for the sources of each good, with the stock of the last evening if it is
        // listed there, and a second for the sinks if any was spent.
        foreach (var good in year.Goods.GroupBy(entry => entry.Key.Good).OrderBy(good => good.Key, StringComparer.Ordinal))
            Console.WriteLine($"{good.Key,-24} from {Shares(good, isSpent: false)}{(year.Evenings[^1].Goods.TryGetValue(good.Key, out var stock) ? $", of which {stock.Left:N0} are left" : "")}{(good.Any(entry => entry.Key.IsSpent) ? $"\n{"",-24} into {Shares(good, isSpent: true)}" : "")}");
        Console.WriteLine();

        // Prints one cell for each shown evening, in fixed widths, so that all rows line up under
        // the days.
        void Row(string name, Func<Standing, string> value) => Console.WriteLine($"{name,-26}{string.Concat(shown.Select(evening => $"{value(evening),14}"))}");
    }

    static void PrintRhythm(Year year)
    {
        PrintStages(year);
        // The days ascend, so TakeWhile stops at the first one after day 21. A year continued from
        // a later day prints nothing here.
        foreach (var (day, what) in year.OpenedADay.TakeWhile(each => each.Day <= FirstWeeks)) Console.WriteLine($"new on day {day}: {what.Count}  {string.Join(", ", what)}");
        Console.WriteLine();
    }

    static void PrintStages(Year year)
    {
        // A run of a week or less has no later day; DefaultIfEmpty then supplies zeros, where
        // MaxBy would throw on an empty sequence.
        var (won, busiest) = (year.StagesADay, year.StagesADay.Where(each => each.Day > FirstWeek).DefaultIfEmpty().MaxBy(each => each.Stages));
        Console.WriteLine($"stages won on each day: {string.Join(' ', won.Select(each => each.Stages))}");
        // Counts the evenings that show the same campaign text; more than three make a wait.
        var waits = year.Evenings.GroupBy(evening => evening.Campaign).Where(stage => stage.Count() > LongWait).Select(stage => $"{stage.Key} ({stage.Count()} days)");
        Console.WriteLine($"waited at {string.Join(", ", waits.DefaultIfEmpty("none"))}");
        Console.WriteLine($"none on {won.Count(each => each.Stages == 0)} days; most after the first week: {busiest.Stages}, on day {busiest.Day}");
        Console.WriteLine($"nothing new on days {string.Join(' ', year.OpenedADay.Where(each => each.Day <= FirstWeeks && each.What.Count == 0).Select(each => each.Day))} of the first {FirstWeeks}");
    }

    static string Shares(IEnumerable<KeyValuePair<(string Good, bool IsSpent, string Where), long>> good, bool isSpent)
    {
        var part = good.Where(entry => entry.Key.IsSpent == isSpent).OrderByDescending(entry => entry.Value).ToList();
        // At least 1, so that a good without entries on this side doesn't cause a division by
        // zero.
        var all = Math.Max(1, part.Sum(entry => entry.Value));
        // Leaves out sources below 1 %: of 5,000, an entry of 49 is dropped and one of 50 shows as
        // 1 %. The total still includes them.
        return $"{string.Join(", ", part.Where(entry => 100 * entry.Value >= all).Select(entry => $"{entry.Key.Where} {100 * entry.Value / all} %"))}; all together {all:N0}";
    }

    /// <summary>
    /// Evenings must not be empty and must hold successive days, since EveningOf finds a day by its
    /// distance from the first.
    /// </summary>
    sealed record Year(IReadOnlyList<Standing> Evenings, IReadOnlyDictionary<(string Good, bool IsSpent, string Where), long> Goods, int Battles, int GoodDays)
    {
        /// The first day of a continued simulation is missing, since the result of the day before is unknown.
        public IReadOnlyList<(int Day, int Stages)> StagesADay => [.. Evenings.Where(evening => evening.Day == 1 || EveningOf(evening.Day - 1) != null)
            .Select(evening => (evening.Day, evening.StagesWon - (EveningOf(evening.Day - 1)?.StagesWon ?? 0)))];

        public IReadOnlyList<(int Day, IReadOnlyList<string> What)> OpenedADay
        {
            get
            {
                // Add is true only for what the set doesn't hold yet, so each thing appears on the
                // first day that lists it. Every read starts with a new set and goes through the
                // evenings in order.
                var known = new HashSet<string>();
                return [.. Evenings.Select(evening => (evening.Day, (IReadOnlyList<string>)[.. evening.Opened.Where(known.Add)]))];
            }
        }

        /// The share of an income that was spent. Goods are spent in the order in which they were earned.
        public double? SpentShare(string rewardName, Standing evening, int days) =>
            EveningOf(evening.Day - days)?.Goods.GetValueOrDefault(rewardName).Come is > 0 and var come && evening.Goods.GetValueOrDefault(rewardName) is var (all, left) ? Math.Min(1, (all - left) / (double)come) : null;

        /// <summary>
        /// Null for a day outside the run: if the evenings start on day 181, day 190 is at index 9,
        /// and day 180 would be at -1.
        /// </summary>
        Standing? EveningOf(int day) => Evenings.ElementAtOrDefault(day - Evenings[0].Day);
    }
}
