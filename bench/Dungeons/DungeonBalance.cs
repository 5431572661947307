using System.Diagnostics;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.StaticData;

/// Measures the difficulty of dungeons and islands for heroes of the intended level, and how much the recommended heroes help against a boss.
static class DungeonBalance
{
    /// For each dungeon or island boss, heroes who are effective against its special trait, and others of the same rarities who aren't.
    static readonly (string Place, string Answering, string Others)[] tricks =
    [
        ("wisdom", "siku skeet gemma", "nayeli krix nell"),
        ("force", "lug gemma lisette", "brom grub nell"),
        ("faith", "ravka grub lug", "morwen gemma brom"),
        ("valor", "ravka grub lug", "morwen siku brom"),
        ("courage", "nayeli krix nell", "siku skeet gemma"),
        ("artifacts-1", "tika yrsa ambrose", "robin rosalind mortimer"),
        ("artifacts-2", "lioba sal sanga", "willow ilse morwen"),
        ("artifacts-3", "krix gemma scribble", "harrow grub snikkit"),
        ("ironbound", "vesper skeet ivy", "nayeli siku nell"),
        ("forsaken", "ravka vesper ignatia", "gemma nayeli morwen"),
        ("wildfolk", "gorrak brack nayeli", "brom ukko vesper"),
        ("ravagers", "gorrak maug aldric", "brom lug lucan"),
        ("red-food", "skeet ivy brom", "siku nell lisette"),
        ("captain-pinch", "brom lisette rosalind", "maug nell sable"),
        ("old-reefback", "skeet ivy sanga", "siku nell sal"),
        ("mother-maelstrom", "nayeli krix nell", "siku skeet gemma"),
        ("false-light", "lioba sanga lisette", "runa willow nell"),
        ("king-cinder", "siku skeet gemma", "nayeli krix nell"),
        ("admiral-undertow", "ignatia ravka yrsa", "morwen siku sigrun"),
    ];

    const int Battles = 20, FewestWins = 12, MostWins = 19, AnswerBattles = 100;

    [Benchmark("dungeons tricks", "measures how much the recommended heroes help against all bosses of dungeons and islands, or against the one at a PLACE")]
    public static void PrintTricks(string place = "")
    {
        DataLoader.Open(GameContentLoader.Load());
        PrintAnswers([.. PlaceTrial.All().Where(trial => place == "" || trial.IsGuardedBy(place))]);
    }

    [Benchmark("dungeons", "measures how often heroes of the intended level win in each dungeon and on each island, or at one PLACE, and how much the recommended heroes help")]
    public static void Print(string place = "")
    {
        DataLoader.Open(GameContentLoader.Load());
        var (watch, trials) = (Stopwatch.StartNew(), PlaceTrial.All().Where(trial => place == "" || trial.Name == place).ToArray());
        PrintAnswers(trials);
        var fought = trials.SideBySide(trial => Enumerable.Range(0, Battles).Select(trial.Fight).ToArray());
        foreach (var ladder in trials.GroupBy(trial => (trial.Name, trial.Difficulty)))
        {
            var battles = ladder.SelectMany(trial => fought[trial]).ToList();
            Console.WriteLine($"{ladder.Key.Name,-20} {ladder.Key.Difficulty,-9} won {100 * battles.Count(battle => battle.IsWon) / battles.Count,3} %   {battles.Average(battle => battle.Turns),2:0} turns   "
                + string.Join(' ', ladder.Where(trial => !IsInBalance(trial)).Select(trial => $"{trial.Number} ({Wins(trial)})")));
        }
        Console.WriteLine($"{trials.Length * Battles} battles in {watch.Elapsed.TotalSeconds:0} s");
        Console.WriteLine($"levels in balance: {trials.Count(IsInBalance)} of {trials.Length}");

        int Wins(PlaceTrial trial) => fought[trial].Count(battle => battle.IsWon);
        bool IsInBalance(PlaceTrial trial) => Wins(trial) is >= FewestWins and <= MostWins;
    }

    /// The probability that the number of victories is within the limits for a balanced level, if each battle is won at this rate.
    public static double Chance(double rate) => Enumerable.Range(FewestWins, MostWins - FewestWins + 1)
        .Sum(wins => Enumerable.Range(1, wins).Aggregate(Math.Pow(1 - rate, Battles - wins), (chance, win) => chance * rate * (Battles - wins + win) / win));

    /// Compares both groups of heroes in the middle of the dungeon or island, with the same two companions, and at the level at which the others win half of
    /// their battles.
    static void PrintAnswers(PlaceTrial[] trials)
    {
        foreach (var (place, answering, others) in tricks)
        {
            var companions = place == "red-food" ? "runa kaya" : "runa vitra";          // Vitra is effective against the boars herself, since she weakens attackers
            if (trials.Where(trial => trial.IsGuardedBy(place)).MinBy(trial => Math.Abs(trial.Way - .5)) is not { } trial) continue;
            var (low, high) = (1, CharacterGrowthTables.HIGHEST_HERO_LEVEL);
            while (low < high)
            {
                var middle = (low + high) / 2;
                if (Won(others, middle) < 50) low = middle + 1;
                else high = middle;
            }
            if (low > 1 && Math.Abs(Won(others, low - 1) - 50) < Math.Abs(Won(others, low) - 50)) low--;      // win rates jump at a new rank
            var (won, wonByOthers) = (Won(answering, low), Won(others, low));
            Console.WriteLine($"{trial.Master,-18} won {won,3} % by {answering,-24} who answer the trick, {wonByOthers,3} % by {others,-22} (all of level {low}): {won - wonByOthers:+0;-0}");

            int Won(string heroes, int level) => Percent(trial, $"{heroes} {companions}", level);
        }
    }

    static int Percent(PlaceTrial trial, string heroes, int level)
    {
        var party = trial.Grown(heroes.Split(' ').Select(name => DataLoader.Rows<CharacterBaseData>()[name]), level);
        return Enumerable.Range(0, AnswerBattles).AsParallel().Count(seed => trial.Fight(party, trial.Stage.EnemyDefinition(trial.Difficulty), seed).IsWon) * 100 / AnswerBattles;
    }
}
