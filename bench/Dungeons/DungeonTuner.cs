using Game.Campaign.Episodes;
using Game.Characters.Growth;
using Game.Dungeons.Making;
using Game.StaticData;
using Infrastructure.Content;

/// Writes the tuning of the dungeons. To be run whenever their enemies or boards, the yardstick's heroes or the rules of the battle have changed.
static class DungeonTuner
{
    const double Goal = .8, Tolerance = .08;
    const int FirstSeed = 1000;

    [Benchmark("dungeons tune", "corrects the enemies' level everywhere, or in one DUNGEON, or only on some LEVELS such as 3,7; FILE is content/dungeons/tuning.json")]
    public static void Write(string file, int battles = 60, string dungeon = "", string levels = "") => Write(file, LadderTrial.All, battles, dungeon, levels);

    [Benchmark("island tune", "the same for the battles of the islands; FILE is content/island/tuning.json")]
    public static void WriteIslands(string file, int battles = 60, string island = "", string levels = "") => Write(file, IslandTrial.All, battles, island, levels);

    static void Write(string file, Func<IReadOnlyList<PlaceTrial>> all, int battles, string name, string levels)
    {
        DataLoader.Open(GameContent.Read(ContentFile.Root, out _));
        var trials = all();
        HashSet<int> wanted = [.. levels.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];
        var chosen = trials.Where(trial => (name is "" or "all" || trial.Name == name) && (wanted.Count == 0 || wanted.Contains(trial.Number)));
        var attempts = chosen.SideBySide(trial => Try(trial, battles));
        var tuned = attempts.Keys.GroupBy(trial => trial.Name)
            .Select(ladder => ladder.OrderBy(trial => trial.Difficulty).ThenBy(trial => trial.Number).ToList())
            .SelectMany(ladder => ladder.Zip(Climb(ladder.Select(trial => attempts[trial]))))
            .ToDictionary(pair => pair.First, pair => (pair.Second.Correction, pair.Second.BlitzTurns));
        var rows = trials.GroupBy(trial => trial.Name).Select(ladder =>
        {
            var known = DataLoader.Rows<DungeonTuning>().GetValueOrDefault(ladder.Key, DungeonTuning.None);
            var all = ladder.Select(trial => (trial.Difficulty, Found: tuned.TryGetValue(trial, out var found) ? found
                : (Correction: known.CorrectionAt(trial.Difficulty, trial.Number - 1), BlitzTurns: known.BlitzTurnsAt(trial.Number - 1)))).ToList();
            return $"  \"{ladder.Key}\": {{\n    \"levels\": {PerDifficulty(correction => correction.Levels)},\n    \"enemies\": {PerDifficulty(correction => correction.Enemies)},\n"
                + $"    \"blitzTurns\": {(ladder.First().HasBlitzGoal ? List(all.Select(one => one.Found.BlitzTurns)) : "[]")}\n  }}";

            string PerDifficulty(Func<StageCorrection, int> number) =>
                $"[{string.Join(", ", all.GroupBy(one => one.Difficulty).Select(same => List(same.Select(one => number(one.Found.Correction)))))}]";
        });
        File.WriteAllText(file, $"{{\n  // Written by the benchmark that tunes them: a list for each difficulty.\n{string.Join(",\n", rows)}\n}}\n");
    }

    static string List(IEnumerable<int> numbers) => $"[{string.Join(", ", numbers)}]";

    /// Other numbers of guards are tried, too: no level fits at the end of a rank, and one more guard would let the level fall from one battle to the next.
    static Attempt[] Try(PlaceTrial trial, int battles) => [.. ((int[])[0, -1, 1]).Select(more =>
    {
        var correction = new StageCorrection(more, LevelsThatFit(trial, more, battles));
        var fought = Enumerable.Range(FirstSeed - battles, battles).Select(seed => trial.Fight(trial.Party(), trial.Enemies(correction), seed)).ToList();
        var turns = fought.Where(battle => battle.IsWon).Select(battle => battle.Turns).Order().ToList();
        return new Attempt(correction, trial.Strength + correction.Levels, Math.Abs(fought.Average(battle => battle.IsWon ? 1 : 0) - Goal), turns.ElementAtOrDefault(turns.Count / 4));
    })];

    /// The way up on which battles fit and levels rise, with the usual guards where that makes no difference.
    static List<Attempt> Climb(IEnumerable<Attempt[]> ladder)
    {
        List<(double Cost, List<Attempt> Way)> ways = [(0, [])];
        foreach (var attempts in ladder)
            ways = [.. attempts.Select(next => ways.Select(way => (Cost: way.Cost + Cost(way.Way.LastOrDefault(), next), Way: way.Way.Append(next).ToList())).MinBy(way => way.Cost))];
        return ways.MinBy(way => way.Cost).Way;

        static double Cost(Attempt? last, Attempt next)
        {
            var fall = last is null ? 0 : Math.Max(0, last.Level - next.Level) / (double)last.Level;
            return 3 * Math.Max(0, next.Miss - Tolerance) + 10 * fall + (next.Correction.Enemies == 0 ? 0 : .02);
        }
    }

    sealed record Attempt(StageCorrection Correction, int Level, double Miss, int BlitzTurns);

    /// First by halves, then up after a win and down after a defeat, in such steps that it comes to rest where the goal is met.
    static int LevelsThatFit(PlaceTrial trial, int more, int battles)
    {
        const int Halvings = 7, BattlesPerHalving = 8;
        var (party, usual, seed, rest) = (trial.Party(), trial.Strength, FirstSeed, new List<double>());
        var (low, high) = (.4 * usual, (double)GrowthLadders.HIGHEST_ENEMY_LEVEL);
        for (var i = 0; i < Halvings; i++)
        {
            var middle = Math.Sqrt(low * high);
            if (Enumerable.Range(0, BattlesPerHalving).Count(_ => IsWon(middle)) > Goal * BattlesPerHalving) low = middle;
            else high = middle;
        }
        var level = Math.Sqrt(low * high);
        for (var i = 0; i < battles; i++)
        {
            level = Math.Clamp(level * (1 + (IsWon(level) ? 1 - Goal : -Goal) / (6 + i / 3)), 1, GrowthLadders.HIGHEST_ENEMY_LEVEL);
            if (i >= battles / 4) rest.Add(level);
        }
        return (int)Math.Round(rest.Average()) - usual;

        bool IsWon(double at) => trial.Fight(party, trial.Enemies(new(more, (int)Math.Round(at) - usual)), seed++).IsWon;
    }
}
