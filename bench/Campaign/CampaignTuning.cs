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

    [Benchmark("campaign tune", "corrects waves, levels and blitz goals of all stages, of an episode or a stage (WHERE: 4 or 4-7), or of a DIFFICULTY; FILE is content/campaign/tuning.json. With 0 BATTLES only the blitz goals")]
    public static void Write(string file, int battles = 60, string where = "all", string? difficulty = null)
    {
        // The mistake may be just that a stage isn't tuned yet.
        DataLoader.Open(GameContent.Read(ContentFile.Root, out _));
        var trials = Trial.All();
        var tuners = Tuners(trials, battles)
            .Where(tuner => (where == "all" || where == $"{tuner.Key.Episode.Episode}" || where == tuner.Key.Stage.AnalyticsTitle) && (difficulty == null || $"{tuner.Key.Difficulty}" == difficulty)).ToDictionary();
        var corrections = trials.ToDictionary(trial => trial, trial => Known(trial).CorrectionAt(trial.Difficulty));
        foreach (var (trial, correction) in tuners.Keys.Where(_ => battles > 0).SideBySide(trial => tuners[trial].Balance(corrections[trial]))) corrections[trial] = correction;
        var turns = tuners.Keys.SideBySide(trial => tuners[trial].BlitzTurns(corrections[trial]));
        var rows = trials.GroupBy(trial => trial.Stage.AnalyticsTitle).Select(stage =>
            $"  \"{stage.Key}\": {{ \"enemies\": {List(stage, trial => corrections[trial].Enemies)}, \"levels\": {List(stage, trial => corrections[trial].Levels)}, "
            + $"\"blitzTurns\": {List(stage, trial => turns.GetValueOrDefault(trial, Known(trial).BlitzTurnsAt(trial.Difficulty)))} }}");
        File.WriteAllText(file, $"{{\n  // Written by \"bench campaign tune\": a number for each difficulty.\n{string.Join(",\n", rows)}\n}}\n");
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

    static StageTuning Known(Trial trial) => DataLoader.Rows<StageTuning>().GetValueOrDefault(trial.Stage.AnalyticsTitle, StageTuning.None);

    static string List(IEnumerable<Trial> stage, Func<Trial, int> number) => $"[{string.Join(", ", stage.Select(number))}]";
}
