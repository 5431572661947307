using Game.Characters.Growth;

/// The win rates of a battle by enemy level.
sealed class WinCurve
{
    const int FirstSeed = 1000, Halvings = 6, BattlesPerHalving = 6, Steps = 12;

    readonly SortedDictionary<int, (int Won, int Fought)> results = [];
    readonly Func<int, int, bool> isWon;
    int seed = FirstSeed;

    /// Finds the levels at which the win rate is between `seldom` and `often`, and simulates this number of battles at each of them. `isWon` simulates a battle
    /// with a level and a seed. `strength` is the heroes' level, near which the search begins.
    public WinCurve(Func<int, int, bool> isWon, int strength, int battles, double seldom = .6, double often = .95)
    {
        this.isWon = isWon;
        var (low, high) = (.4 * strength, (double)CharacterGrowthTables.HIGHEST_ENEMY_LEVEL);
        for (var i = 0; i < Halvings; i++)
        {
            var middle = Math.Sqrt(low * high);
            if (Wins((int)Math.Round(middle), BattlesPerHalving) > seldom * BattlesPerHalving) low = middle;
            else high = middle;
        }
        var start = (int)Math.Round(Math.Sqrt(low * high));
        Explore(start, 1, rate => rate >= seldom);
        Explore(Next(start, -1), -1, rate => rate <= often);

        void Explore(int level, int direction, Func<double, bool> mayFitBeyond)
        {
            for (var step = 0; step < Steps && level is >= 1 and <= CharacterGrowthTables.HIGHEST_ENEMY_LEVEL; step++, level = Next(level, direction))
                if (!mayFitBeyond(Fight(level, battles))) break;
        }
    }

    /// Simulates more battles at a level, and returns its win rate in all battles so far.
    public double Fight(int level, int battles)
    {
        var (won, fought) = results.GetValueOrDefault(level);
        results[level] = (won += Wins(level, battles), fought += battles);
        return won / (double)fought;
    }

    /// The win rates by level. Between measured levels of the same rank, they are interpolated.
    public IEnumerable<(int Level, double Rate)> Rates()
    {
        var known = results.Keys.Select((level, index) => (Level: level, Rate: RateAt(index))).ToList();
        foreach (var (here, next) in known.Zip([.. known.Skip(1), known[^1]]))
        {
            yield return (here.Level, here.Rate);
            for (var level = here.Level + 1; level < next.Level && IsSameRank(level, next.Level); level++)
                yield return (level, double.Lerp(here.Rate, next.Rate, (level - here.Level) / (double)(next.Level - here.Level)));
        }
    }

    /// Win rates can't rise with the enemy level. If the results do, by chance, these levels share their average.
    double RateAt(int index) => Enumerable.Range(0, index + 1).Min(from => Enumerable.Range(index + 1, results.Count - index).Max(to =>
    {
        var shared = results.Values.Take(from..to).ToList();
        return shared.Sum(result => result.Won) / (double)shared.Sum(result => result.Fought);
    }));

    int Wins(int level, int battles) => Enumerable.Range(0, battles).Count(_ => isWon(level, seed++));

    /// The next level to try, about 5 % away, but not beyond the end of a rank, where enemies become much stronger.
    static int Next(int level, int direction) =>
        Enumerable.Range(1, Math.Max(1, level / 20)).Select(step => level + direction * step).TakeWhile(next => IsSameRank(level, next)).LastOrDefault(level + direction);

    static bool IsSameRank(int one, int other) => CharacterGrowthTables.RankForLevel(one) == CharacterGrowthTables.RankForLevel(other);
}
