using Game.Campaign.Episodes;

/// Selects enemy levels for successive battles so that they rise.
static class RisingLevels
{
    /// Returns the cheapest sequence of choices. A lower level than before costs at least `fall`, and more the lower it is.
    public static IEnumerable<LevelChoice> Climb(this IEnumerable<IEnumerable<LevelChoice>> ladder, double fall = 1)
    {
        List<Way> ways = [new(0, null, null)];
        foreach (var choices in ladder)
            ways = [.. choices.Select(next =>
            {
                var before = ways.MinBy(way => way.Cost + Fall(way.Last, next))!;
                return new Way(before.Cost + Fall(before.Last, next) + next.Cost, next, before);
            })];
        return Steps(ways.MinBy(way => way.Cost)).Reverse();

        double Fall(LevelChoice? last, LevelChoice next) =>
            last is null || last.Level <= next.Level ? 0 : fall + 10 * (last.Level - next.Level) / (double)last.Level;

        static IEnumerable<LevelChoice> Steps(Way? way)
        {
            for (; way?.Last is { } last; way = way.Before) yield return last;
        }
    }

    sealed record Way(double Cost, LevelChoice? Last, Way? Before);
}

/// A possible level for a battle. Cost is its distance from the goal, from 0 to 1.
sealed record LevelChoice(StageBalanceOffset Correction, int Level, double Cost);
