/*
 * Fights a sample of stages on auto and by hand, with the same seeds and equally strong parties,
 * so that the difference in wins comes from the way of playing.
 */
using Game.StaticData;
using Tests.Campaign;

/// Measures the advantage of playing battles by hand.
static class HandsWorth
{
    const int Battles = 4, Step = 11, FirstStage = 44, Stages = 576;

    [Benchmark("campaign hands", "measures the advantage of playing a battle by hand; LEAD is the heroes' level in percent of the intended one")]
    public static void Print(int lead = 110)
    {
        DataLoader.Open(GameContentLoader.Load());
        // Takes every eleventh trial from index 44 to 572, at most 49.
        var won = Trial.All().Take(Stages).Where((_, index) => index >= FirstStage && index % Step == 0)
            .SideBySide(trial => (Auto: Wins(trial, isByHand: false), ByHand: Wins(trial, isByHand: true))).Values;
        var all = won.Count * Battles;
        Console.WriteLine($"won on auto {100 * won.Sum(one => one.Auto) / all} %, by hand {100 * won.Sum(one => one.ByHand) / all} %");

        // The level is rounded down: 110 % of level 25 is 27.
        int Wins(Trial trial, bool isByHand) => Enumerable.Range(0, Battles).Count(seed => AutoBattles.Fight(
            trial.Party(lead * trial.Strength.Level / 100, turn: seed), trial.Stage, trial.Stage.EnemyDefinition(trial.Difficulty), seed,
            play: isByHand ? AutoBattles.PlayByHand : null).IsWon);
    }
}
