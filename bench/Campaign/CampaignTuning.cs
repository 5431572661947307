using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.StaticData;
using Infrastructure.Content;
using Tests.Campaign;

/// Writes tuning.json. To be run whenever enemies, boards, heroes or the rules of the battle have changed.
static class CampaignTuning
{
    /// So often a newcomer wins in the first hour: in the first land, and up to that stage of the second.
    const double FirstLand = .85, SecondLand = .7;
    const int LastOfTheFirstHour = 5;

    /// Below the mean of a stage's neighbours, with room for chance.
    const double DeepestDip = .17;

    [Benchmark("campaign tune", "corrects waves, levels and blitz goals of all stages, or of one episode; FILE is content/campaign/tuning.json")]
    public static void Write(string file, int battles = 40, int episode = 0)
    {
        // The mistake may be just that a stage isn't tuned yet.
        DataLoader.Open(GameContent.Read(ContentFile.Root, out _));
        var trials = Trial.All();
        var tuners = trials.Where(trial => episode == 0 || trial.Episode.Episode == episode).ToDictionary(trial => trial, trial => new StageTuner(trial, battles));
        var corrections = trials.ToDictionary(trial => trial, trial => Known(trial).CorrectionAt(trial.Difficulty));
        foreach (var (trial, correction) in tuners.Keys.Where(trial => trial.Difficulty < SagaDifficulty.UltraNightmare).SideBySide(trial => tuners[trial].Balance()))
            corrections[trial] = correction;
        SmoothTheNewcomersWay([.. trials.Where(trial => trial.IsOnTheNewcomersWay)], tuners, corrections);

        // No faction has five heroes yet by whom it could be measured.
        foreach (var trial in trials.Where(trial => trial.Difficulty == SagaDifficulty.UltraNightmare))
            corrections[trial] = corrections[trial with { Difficulty = SagaDifficulty.Nightmare }];

        var turns = tuners.Keys.SideBySide(trial => tuners[trial].BlitzTurns(corrections[trial]));
        var rows = trials.GroupBy(trial => trial.Stage.AnalyticsTitle).Select(stage =>
            $"  \"{stage.Key}\": {{ \"enemies\": {List(stage, trial => corrections[trial].Enemies)}, \"levels\": {List(stage, trial => corrections[trial].Levels)}, "
            + $"\"blitzTurns\": {List(stage, trial => turns.GetValueOrDefault(trial, Known(trial).BlitzTurnsAt(trial.Difficulty)))} }}");
        File.WriteAllText(file, $"{{\n  // Written by \"bench campaign tune\": a number for each difficulty.\n{string.Join(",\n", rows)}\n}}\n");
    }

    static void SmoothTheNewcomersWay(Trial[] way, Dictionary<Trial, StageTuner> tuners, Dictionary<Trial, StageCorrection> corrections)
    {
        const int battles = 100;
        var (newcomer, parties) = (new Newcomer(), new Dictionary<Trial, CharacterData[]>());
        foreach (var trial in way)
        {
            parties[trial] = [.. newcomer.Party.Select(hero => new CharacterData(hero))];
            newcomer.Win(trial.Stage);
        }

        way = [.. way.Where(tuners.ContainsKey)];
        foreach (var (trial, eased) in way.Where(trial => LeastFor(trial) > 0).SideBySide(trial => tuners[trial].Ease(corrections[trial], parties[trial], LeastFor(trial))))
            corrections[trial] = eased;

        var rates = way.SideBySide(Rate);
        while (way.Where(IsInADip).ToArray() is [_, ..] dips)
            foreach (var trial in dips)
            {
                corrections[trial] = tuners[trial].Eased(corrections[trial]);
                rates[trial] = Rate(trial);
            }

        double Rate(Trial trial) => tuners[trial].WinRate(corrections[trial], parties[trial], battles);

        bool IsInADip(Trial trial, int i) =>
            !trial.IsBoss && i > 0 && i + 1 < way.Length && trial.Strength.Level + corrections[trial].Levels > 1
            && rates[trial] < (rates[way[i - 1]] + rates[way[i + 1]]) / 2 - DeepestDip;
    }

    static double LeastFor(Trial trial) =>
        trial.IsLesson ? 1 : trial.Episode.Episode == 1 ? FirstLand : trial is { Episode.Episode: 2, Number: <= LastOfTheFirstHour } ? SecondLand : 0;

    static StageTuning Known(Trial trial) => DataLoader.Rows<StageTuning>().GetValueOrDefault(trial.Stage.AnalyticsTitle, StageTuning.None);

    static string List(IEnumerable<Trial> stage, Func<Trial, int> number) => $"[{string.Join(", ", stage.Select(number))}]";
}
