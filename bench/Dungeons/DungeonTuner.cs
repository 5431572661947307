using Game.Campaign.Episodes;
using Game.Characters.Growth;
using Game.Dungeons.Making;
using Game.StaticData;
using Infrastructure.Content;

/// Writes the tuning of the dungeons. To be run whenever their enemies or boards, the yardstick's heroes or the rules of the battle have changed.
static class DungeonTuner
{
    const double Goal = .8;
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
        var tuned = trials.Where(trial => (name is "" or "all" || trial.Name == name) && (wanted.Count == 0 || wanted.Contains(trial.Number))).SideBySide(trial => Tune(trial, battles));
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

    /// Where no level fits, as at the end of a rank, it is tried with other numbers of guards.
    static (StageCorrection Correction, int BlitzTurns) Tune(PlaceTrial trial, int battles)
    {
        const double Tolerance = .08;
        var best = (Miss: double.MaxValue, Correction: default(StageCorrection), BlitzTurns: 0);
        foreach (var more in (int[])[0, -1, 1])
        {
            var correction = new StageCorrection(more, LevelsThatFit(trial, more, battles));
            var fought = Enumerable.Range(FirstSeed - battles, battles).Select(seed => trial.Fight(trial.Party(), trial.Enemies(correction), seed)).ToList();
            var miss = Math.Abs(fought.Average(battle => battle.IsWon ? 1 : 0) - Goal);
            var turns = fought.Where(battle => battle.IsWon).Select(battle => battle.Turns).Order().ToList();
            if (miss < best.Miss) best = (miss, correction, turns.ElementAtOrDefault(turns.Count / 4));
            if (miss <= Tolerance) break;
        }
        return (best.Correction, best.BlitzTurns);
    }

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
