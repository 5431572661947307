/*
 * Fights the stages of the campaign many times and prints win rates, turns and the stages that
 * miss their goal. The trials are split by purpose: those of the first lands are played in order
 * by a single newcomer, those for a land's own heroes are only checked for being winnable, and all
 * others are judged for balance. The newcomer's rates are handed on to that last step, where they
 * replace the usual measure for his stages. The game's content must be opened before the trials
 * are listed.
 */
using System.Diagnostics;
using Game.StaticData;
using Tests.Campaign;

/// Measures the difficulty of the campaign: for a newcomer who never repeats a stage, and for heroes of each stage's intended level.
static class CampaignBalance
{
    /// <summary>
    /// Wins are counted out of 40 battles, so 24 to 38 wins mean 60 to 95 %. FurthestFromGoal and
    /// DeepestDip are percentage points.
    /// </summary>
    const int Battles = 40, FewestWins = 24, MostWins = 38, FurthestFromGoal = 20, DeepestDip = 25, LandsOfANewcomer = 4;

    /// Battles with more turns than this are considered stuck.
    const int Deadlock = 100;

    [Benchmark("campaign", "measures how often a newcomer wins each stage of the first lands, whether each land's own heroes win the highest difficulty, and how many stages are balanced")]
    public static void Print()
    {
        DataLoader.Open(GameContentLoader.Load());
        var trials = Trial.All();
        var newcomer = PrintNewcomer([.. trials.Where(trial => trial.Difficulty == default && trial.Episode.Episode <= LandsOfANewcomer)]);
        SettlingTime.Print();
        PrintOwnHeroes([.. trials.Where(trial => trial.IsForItsOwnHeroes)]);
        PrintBalance([.. trials.Where(trial => !trial.IsForItsOwnHeroes)], newcomer);
    }

    /// Returns the newcomer's win rate for each stage, in percent.
    static Dictionary<Trial, int> PrintNewcomer(Trial[] way)
    {
        // One newcomer plays the whole way, so the order of the stages matters.
        var (newcomer, won) = (new Newcomer(), new List<int>());
        foreach (var stage in way.Select(trial => trial.Stage))
        {
            // Read before the stage is played, so the printed levels are those with which the
            // party entered it.
            var (levels, enemies) = (string.Join(' ', newcomer.Party.Select(hero => hero.level)), stage.EnemyDefinition(default));
            var (percent, turns) = newcomer.Play(stage);
            won.Add(percent);
            Console.WriteLine($"{stage.AnalyticsTitle,-5} {stage.title,-26} won {percent,3} %   {turns,2:0} turns   "
                + $"{enemies.Waves.Sum(wave => wave.EnemyIds.Count),2} enemies of level {enemies.Level,2}   party {levels}");
        }
        // The first and last stage lack a neighbour, and bosses may be harder. With 90 % and 80 %
        // around it, a stage is a dip below 85 - 25 = 60 %.
        var dips = way.Where((trial, i) => !trial.IsBoss && i > 0 && i + 1 < way.Length && won[i] < (won[i - 1] + won[i + 1]) / 2.0 - DeepestDip);
        Console.WriteLine($"more than {DeepestDip} points below their neighbours: {string.Join(' ', dips.Select(trial => trial.Stage.AnalyticsTitle).DefaultIfEmpty("none"))}");
        // Finds the largest drop from one stage to the next, so the way needs at least two stages.
        var wall = Enumerable.Range(1, way.Length - 1).MaxBy(i => won[i - 1] - won[i]);
        Console.WriteLine($"a newcomer's steepest wall: {won[wall - 1]} % won at {way[wall - 1].Stage.AnalyticsTitle}, {won[wall]} % at {way[wall].Stage.AnalyticsTitle}");
        return way.Zip(won).ToDictionary(stage => stage.First, stage => stage.Second);
    }

    static void PrintOwnHeroes(Trial[] trials)
    {
        var wins = trials.SideBySide(trial => Enumerable.Range(0, Battles).Count(seed => trial.Fight(seed).IsWon));
        foreach (var episode in trials.GroupBy(trial => trial.Episode))
        {
            var lost = episode.Where(trial => wins[trial] == 0).Select(trial => trial.Stage.AnalyticsTitle);
            Console.WriteLine($"{episode.Key.Name,-20} by its own heroes won {100 * episode.Sum(trial => wins[trial]) / (Battles * episode.Count()),3} %   never {string.Join(' ', lost.DefaultIfEmpty("lost"))}");
        }
        Console.WriteLine($"stages of the hardest difficulty that can be won: {wins.Values.Count(won => won > 0)} of {trials.Length}");
    }

    static void PrintBalance(Trial[] trials, Dictionary<Trial, int> newcomer)
    {
        var watch = Stopwatch.StartNew();
        // Whole outcomes are kept, not just wins, because the turns are needed for the averages
        // and the stuck battles.
        var fought = trials.SideBySide(trial => Enumerable.Range(0, Battles).Select(seed => trial.Fight(seed)).ToArray());
        var blitzed = trials.SideBySide(trial =>
        {
            // The same seeds are fought again, now with heroes of the veterans' level, which is
            // why the total below counts each battle twice.
            var level = trial.VeteransLevel;
            return Enumerable.Range(0, Battles).Count(seed => trial.IsBlitz(trial.Fight(seed, level: level)));
        });
        foreach (var episode in trials.GroupBy(trial => (trial.Difficulty, trial.Episode)))
        {
            var battles = episode.SelectMany(trial => fought[trial]).ToArray();
            // The number in brackets is wins out of 40, not a percentage, even where the
            // newcomer's rate decides.
            var astray = episode.Where(trial => !IsInBalance(trial)).Select(trial => $"{trial.Stage.AnalyticsTitle} ({Wins(trial)})");
            Console.WriteLine($"{episode.Key.Difficulty,-9} {episode.Key.Episode.Episode,2} {episode.Key.Episode.Name,-20} won {100 * battles.Count(battle => battle.IsWon) / battles.Length,3} %   "
                + $"{battles.Average(battle => battle.Turns),2:0} turns   blitz by veterans {100 * episode.Sum(trial => blitzed[trial]) / battles.Length,2} %   {string.Join(' ', astray)}");
        }

        // A stage occurs once for each difficulty, but its title doesn't tell which, so repeated
        // titles are dropped.
        var stuck = trials.Where(trial => fought[trial].Any(battle => battle.Turns > Deadlock)).Select(trial => trial.Stage.AnalyticsTitle).Distinct();
        Console.WriteLine($"battles of more than {Deadlock} turns: {fought.Values.SelectMany(battles => battles).Count(battle => battle.Turns > Deadlock)} {string.Join(' ', stuck)}");
        Console.WriteLine($"those who are 1.3 times as strong reach the blitz in {100 * blitzed.Values.Sum() / (trials.Length * Battles)} % of their battles (goal 33 to 67), "
            + $"and in every second on {100 * blitzed.Values.Count(times => 2 * times >= Battles) / trials.Length} % of the stages");
        Console.WriteLine($"{2 * trials.Length * Battles} battles in {watch.Elapsed.TotalSeconds:0} s");
        Console.WriteLine($"stages in balance: {trials.Count(IsInBalance)} of {trials.Length}");

        int Wins(Trial trial) => fought[trial].Count(battle => battle.IsWon);
        // The first lands are tuned for a newcomer, whose party consists of the recruits he has met.
        bool IsInBalance(Trial trial) => trial.IsLesson ? Wins(trial) == Battles : trial.IsOnTheNewcomersWay && newcomer.TryGetValue(trial, out var won) ? Math.Abs(won - 100 * trial.NewcomersGoal) <= FurthestFromGoal : Wins(trial) is >= FewestWins and <= MostWins;
    }
}
