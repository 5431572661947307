/*
 * Offers three benchmarks on artifacts: one for both gear and sets, one for gear alone and one for
 * sets alone. Each loads the game's content first, because GearWorth, SetDuels and Measure read it
 * from DataLoader. Measure lets SetDuels fight for each chosen set, prints a row per set and
 * counts those that IsInBalance accepts.
 */
using Game.StaticData;

/// Checks whether artifacts are worth their price.
static class ArtifactsBalance
{
    /// <summary>
    /// Both limits are percentages and belong to the accepted range. The share is cut to a whole
    /// number, so of 400 battles 212 to 275 wins pass.
    /// </summary>
    const int Battles = 400, FewestWon = 53, MostWon = 68;

    /// A set's effect must occur in at least this percentage of battles.
    const int SeldomSeen = 25;

    [Benchmark("artifacts", "measures how much each set and all gear helps, compares drops with their odds, and sorts a full inventory")]
    public static void Print()
    {
        DataLoader.Open(GameContentLoader.Load());
        using (var worth = new GearWorth((GameStaticDataContainer)DataLoader.gamesStaticData)) worth.Print();
        Measure(Battles);
    }

    [Benchmark("artifacts worth", "measures how much all gear helps, compares drops with their odds, and sorts a full inventory")]
    public static void PrintWorth()
    {
        DataLoader.Open(GameContentLoader.Load());
        using var worth = new GearWorth((GameStaticDataContainer)DataLoader.gamesStaticData);
        worth.Print();
    }

    [Benchmark("artifacts sets", "measures how often a side wins by a set's bonus alone, for one set or for all")]
    public static void PrintSets(int battles, string? name = null)
    {
        DataLoader.Open(GameContentLoader.Load());
        Measure(battles, name);
    }

    /// <summary>
    /// A name selects the sets that start with it, and null selects all. Sets without roles are
    /// left out, since SetDuels picks the wearer among heroes of the set's roles. The sets are
    /// measured side by side but printed afterwards, in the order of the table.
    /// </summary>
    static void Measure(int battles, string? name = null)
    {
        using var duels = new SetDuels((GameStaticDataContainer)DataLoader.gamesStaticData);
        var sets = DataLoader.gamesStaticData.ArtifactSets.Where(set => set.Roles.Count > 0 && (name == null || set.Name.StartsWith(name))).ToArray();
        var scores = sets.SideBySide(set => duels.Measure(set, battles));
        foreach (var set in sets)
            Console.WriteLine($"{set.Name,-16} {set.Rarity,-10} won {100.0 * scores[set].Won / battles,5:0.0} %   seen in {100 * scores[set].Seen / battles,3} %   {string.Join(", ", set.Roles)}");
        Console.WriteLine($"sets in balance: {scores.Values.Count(score => IsInBalance(score, battles))} of {sets.Length}");
    }

    /// <summary>
    /// Multiplying instead of dividing keeps the second test exact: of 400 battles, the effect must
    /// be seen in at least 100.
    /// </summary>
    static bool IsInBalance((int Won, int Seen) score, int battles) =>
        100 * score.Won / battles is >= FewestWon and <= MostWon && 100 * score.Seen >= SeldomSeen * battles;
}
