using Game.Campaign.Episodes;
using Game.Dungeons.Making;
using Game.StaticData;
using Infrastructure.Content;

/// Writes the tuning of the dungeons. To be run whenever their enemies or boards, the yardstick's heroes or the rules of the battle have changed.
static class DungeonTuner
{
    const int Rounds = 4, FirstSeed = 500;
    const double UnusualGuards = .01;

    /// No level may fit at the end of a rank, or only a lower one than before: then more or fewer guards help.
    static readonly int[] guards = [0, -1, 1];

    [Benchmark("dungeons tune", "corrects the enemies' level everywhere, or in one DUNGEON, or only on some LEVELS such as 3,7, hard or hard-10; FILE is content/dungeons/tuning.json")]
    public static void Write(string file, int battles = 30, string dungeon = "", string levels = "") => Write(file, LadderTrial.All, battles, dungeon, levels);

    [Benchmark("island tune", "the same for the battles of the islands; FILE is content/island/tuning.json")]
    public static void WriteIslands(string file, int battles = 30, string island = "", string levels = "") => Write(file, IslandTrial.All, battles, island, levels);

    static void Write(string file, Func<IReadOnlyList<PlaceTrial>> all, int battles, string name, string levels)
    {
        DataLoader.Open(GameContentLoader.Read(ContentFileReader.Root, out _));
        var trials = all();
        var wanted = levels.Split(',', StringSplitOptions.RemoveEmptyEntries).ToHashSet(StringComparer.OrdinalIgnoreCase);
        var tuned = Tune([.. trials.Where(trial => name is "" or "all" || trial.Name == name)],
            trial => wanted.Count == 0 || wanted.Contains($"{trial.Number}") || wanted.Contains($"{trial.Difficulty}") || wanted.Contains($"{trial.Difficulty}-{trial.Number}"), battles);
        var rows = trials.GroupBy(trial => trial.Name).Select(ladder =>
        {
            var known = Known(ladder.Key);
            var all = ladder.Select(trial => (trial.Difficulty, Found: tuned.TryGetValue(trial, out var found) ? found
                : (Correction: known.OffsetAt(trial.Difficulty, trial.Number - 1), BlitzTurns: known.BlitzTurnsAt(trial.Number - 1)))).ToList();
            return $"  \"{ladder.Key}\": {{\n    \"levels\": {PerDifficulty(correction => correction.Levels)},\n    \"enemies\": {PerDifficulty(correction => correction.Enemies)},\n"
                + $"    \"blitzTurns\": {(ladder.First().HasBlitzGoal ? List(all.Select(one => one.Found.BlitzTurns)) : "[]")}\n  }}";

            string PerDifficulty(Func<StageBalanceOffset, int> number) =>
                $"[{string.Join(", ", all.GroupBy(one => one.Difficulty).Select(same => List(same.Select(one => number(one.Found.Correction)))))}]";
        });
        File.WriteAllText(file, $"{{\n  // Written by the benchmark that tunes them: a list for each difficulty.\n{string.Join(",\n", rows)}\n}}\n");
    }

    static DungeonTuning Known(string name) => DataLoader.Rows<DungeonTuning>().GetValueOrDefault(name, DungeonTuning.None);

    static string List(IEnumerable<int> numbers) => $"[{string.Join(", ", numbers)}]";

    /// The levels of a dungeon rise from battle to battle, while those of an island lie side by side. What is chosen is fought again until luck no longer chooses.
    /// Levels that aren't to be tuned stay as they are, and the others rise from and to them.
    static Dictionary<PlaceTrial, (StageBalanceOffset Correction, int BlitzTurns)> Tune(PlaceTrial[] trials, Func<PlaceTrial, bool> isWanted, int battles)
    {
        var ladders = trials.GroupBy(trial => trial is IslandTrial ? (object)trial : trial.Name)
            .Select(ladder => ladder.OrderBy(trial => trial.Difficulty).ThenBy(trial => trial.Number).ToList()).ToList();
        var curves = trials.Where(isWanted).SelectMany(trial => guards.Select(more => (Trial: trial, More: more))).DistinctBy(one => one.Trial.Battle(one.More))
            .SideBySide(one => CurveOf(one.Trial, one.More, battles)).ToDictionary(one => one.Key.Trial.Battle(one.Key.More), one => one.Value);
        for (var round = 0; round < Rounds; round++)
            Chosen().Select(one => (Curve: curves[one.Trial.Battle(one.Choice.Correction.Enemies)], one.Choice.Level)).Distinct().GroupBy(one => one.Curve)
                .SideBySide(same => same.Select(one => one.Curve.Fight(one.Level, battles)).ToList());
        return Chosen().SideBySide(one => (one.Choice.Correction, one.Trial.HasBlitzGoal ? BlitzTurns(one.Trial, one.Choice.Correction, battles) : 0))
            .ToDictionary(one => one.Key.Trial, one => one.Value);

        List<(PlaceTrial Trial, LevelChoice Choice)> Chosen() =>
            [.. ladders.SelectMany(ladder => ladder.Zip(ladder.Select(Choices).Climb())).Where(one => isWanted(one.First))];

        IEnumerable<LevelChoice> Choices(PlaceTrial trial)
        {
            if (isWanted(trial))
                return from more in guards
                       from one in curves[trial.Battle(more)].Rates()
                       select new LevelChoice(trial.CorrectionTo(one.Level, more), one.Level, 1 - DungeonBalance.Chance(one.Rate) + (more == 0 ? 0 : UnusualGuards));
            var known = Known(trial.Name).OffsetAt(trial.Difficulty, trial.Number - 1);
            return [new(known, trial.Strength + known.Levels, 0)];
        }
    }

    static WinCurve CurveOf(PlaceTrial trial, int guards, int battles)
    {
        var party = trial.Party();
        return new((level, seed) => trial.Fight(party, trial.Enemies(trial.CorrectionTo(level, guards)), seed).IsWon, trial.Strength, battles);
    }

    /// A quarter of the victories are that quick.
    static int BlitzTurns(PlaceTrial trial, StageBalanceOffset correction, int battles)
    {
        var fought = Enumerable.Range(FirstSeed, battles).Select(seed => trial.Fight(trial.Party(), trial.Enemies(correction), seed));
        var turns = fought.Where(battle => battle.IsWon).Select(battle => battle.Turns).Order().ToList();
        return turns.ElementAtOrDefault(turns.Count / 4);
    }
}
