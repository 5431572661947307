using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.StaticData;
using Infrastructure.Content;
using Tests.Campaign;

/// Writes tuning.json. To be run whenever enemies, boards, heroes or the rules of the battle have changed.
static class CampaignTuning
{
    /// So often heroes of a stage's level win it. The first lands are made for a newcomer instead.
    const double Goal = .8;

    const int Rounds = 8;
    const double Fall = 100, Doubtful = .4;

    [Benchmark("campaign tune", "corrects waves, levels and blitz goals of all stages, of an episode or a stage (WHERE: 4 or 4-7), or of a DIFFICULTY; FILE is content/campaign/tuning.json. With 0 BATTLES only the blitz goals")]
    public static void Write(string file, int battles = 60, string where = "all", string? difficulty = null)
    {
        // The mistake may be just that a stage isn't tuned yet.
        DataLoader.Open(GameContentLoader.Read(ContentFileReader.Root, out _));
        var trials = Trial.All();
        var tuners = Tuners(trials, battles)
            .Where(tuner => (where == "all" || where == $"{tuner.Key.Episode.Episode}" || where == tuner.Key.Stage.AnalyticsTitle) && (difficulty == null || $"{tuner.Key.Difficulty}" == difficulty)).ToDictionary();
        var corrections = trials.ToDictionary(trial => trial, trial => Known(trial).OffsetAt(trial.Difficulty));
        if (battles > 0) Balance(tuners, corrections);
        var turns = tuners.Keys.SideBySide(trial => tuners[trial].BlitzTurns(corrections[trial]));
        var rows = trials.GroupBy(trial => trial.Stage.AnalyticsTitle).Select(stage =>
            $"  \"{stage.Key}\": {{ \"enemies\": {List(stage, trial => corrections[trial].Enemies)}, \"levels\": {List(stage, trial => corrections[trial].Levels)}, "
            + $"\"blitzTurns\": {List(stage, trial => turns.GetValueOrDefault(trial, Known(trial).BlitzTurnsAt(trial.Difficulty)))} }}");
        File.WriteAllText(file, $"{{\n  // Written by \"bench campaign tune\": a number for each difficulty.\n{string.Join(",\n", rows)}\n}}\n");
    }

    /// Levels rise along a land. What is chosen is fought again until luck no longer chooses.
    /// Stages that aren't to be tuned stay as they are, and the others rise from and to them.
    static void Balance(Dictionary<Trial, StageTuner> tuners, Dictionary<Trial, StageBalanceOffset> corrections)
    {
        tuners.Keys.SideBySide(trial =>
        {
            tuners[trial].Begin(Known(trial) == StageTuning.None ? null : corrections[trial]);
            return true;
        });
        for (var round = 0; round < Rounds; round++)
        {
            var chosen = Chosen();
            // A stage that misses its goal may be held by others of its land, which could do with other levels, too.
            var stuck = chosen.Where(one => one.Choice.Cost > Doubtful).Select(one => Land(one.Trial)).ToHashSet();
            chosen.SideBySide(one =>
            {
                tuners[one.Trial].Try(one.Choice);
                if (stuck.Contains(Land(one.Trial))) tuners[one.Trial].Widen();
                return true;
            });
        }
        foreach (var (trial, choice) in Chosen()) corrections[trial] = choice.Correction;

        List<(Trial Trial, LevelChoice Choice)> Chosen() =>
        [
            .. from land in corrections.Keys.GroupBy(Land)
               from one in land.Zip(land.Select(Choices).Climb(Fall))
               where tuners.ContainsKey(one.First)
               select one,
        ];

        IEnumerable<LevelChoice> Choices(Trial trial) =>
            tuners.TryGetValue(trial, out var tuner) ? tuner.Choices() : [new(corrections[trial], trial.Strength.Level + corrections[trial].Levels, 0)];
    }

    static Dictionary<Trial, StageTuner> Tuners(Trial[] trials, int battles)
    {
        var tuners = trials.ToDictionary(trial => trial, trial => new StageTuner(trial, newcomers: null, Goal, battles));
        var (newcomer, way) = (new Newcomer(), trials.Where(trial => trial.IsOnTheNewcomersWay).ToArray());
        foreach (var trial in way)
        {
            tuners[trial] = new(trial, [.. newcomer.Party.Select(hero => new CharacterData(hero))], trial.NewcomersGoal, battles);
            newcomer.Win(trial.Stage);
        }
        return tuners;
    }

    static (SagaDifficulty, EpisodeConfig) Land(Trial trial) => (trial.Difficulty, trial.Episode);

    static StageTuning Known(Trial trial) => DataLoader.Rows<StageTuning>().GetValueOrDefault(trial.Stage.AnalyticsTitle, StageTuning.None);

    static string List(IEnumerable<Trial> stage, Func<Trial, int> number) => $"[{string.Join(", ", stage.Select(number))}]";
}
