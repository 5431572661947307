/*
 * Fights many automatic battles and prints how far each hero and dragon is from an even win rate.
 * Both benchmarks load content, open it for the rest of the game's code and pass it to
 * PrintFights, which shares one Duels among all measurements. Duels supplies the results against
 * peers, and HeroScore adds the campaign. A filter narrows who is reported and leaves out the
 * comparison of rarities.
 */
using System.Diagnostics;
using Game.Characters;
using Game.Characters.Definitions;
using Game.StaticData;

/// Checks whether all heroes and dragons that can be summoned are balanced.
static class SummonsBalance
{
    /// <summary>
    /// Battles applies to each contender, BattlesOfOneRarity to all heroes of a rarity together.
    /// FurthestDragon is in percentage points, so 40 to 60 % is accepted.
    /// </summary>
    const int Battles = 400, BattlesOfOneRarity = 2000, MostNamed = 10, FurthestDragon = 10;

    [Benchmark("summons", "checks whether summons match their odds and guarantees, and whether heroes and dragons are balanced")]
    public static void Print()
    {
        var content = GameContentLoader.Load();
        DataLoader.Open(content);
        SummonsRolls.Print(content);
        PrintFights(content, who: null);
    }

    [Benchmark("summons heroes", "checks only the balance of some heroes; FOLDER is content, WHO are factions or heroes, separated by commas")]
    public static void PrintSome(string folder, string who)
    {
        var content = GameContentLoader.Read(folder, out _);
        DataLoader.Open(content);
        PrintFights(content, who);
    }

    /// The last line is the benchmark's result.
    static void PrintFights(GameStaticDataContainer content, string? who)
    {
        var watch = Stopwatch.StartNew();
        using var duels = new Duels(content);
        if (who == null) PrintRarities(duels);
        PrintDragons(duels, who);
        var scores = PrintHeroes(duels, who);
        Console.WriteLine($"fought in {watch.Elapsed.TotalSeconds:0} s");
        // Endless counts battles above the turn limit of DuelScore. Only duels are included here,
        // not campaign battles.
        var stuck = scores.Select(score => score.Duels).Where(score => score.Endless > 0).OrderByDescending(score => score.Endless).ToList();
        Console.WriteLine($"battles without an end: {stuck.Sum(score => score.Endless)} of {scores.Sum(score => score.Duels.Battles)}, most with {string.Join(", ", stuck.Take(MostNamed).Select(score => $"{score.Contender.displayName} {score.Endless}"))}");
        Console.WriteLine($"heroes in balance: {scores.Count(score => score.IsInBalance)} of {scores.Count}");
    }

    static IReadOnlyCollection<HeroScore> PrintHeroes(Duels duels, string? who)
    {
        var heroes = duels.Heroes.Where(hero => IsMeant(hero, who)).ToArray();
        // For the medians, this also fights the campaign battles of heroes who aren't in `heroes`
        // but share a rarity with one of them.
        var scores = HeroScore.Measure(duels, heroes, Battles);
        Console.WriteLine("won by each hero against its peers, in percent, and as the fifth in the campaign, in points from the middle of its rarity");
        foreach (var faction in heroes.GroupBy(hero => hero.faction))
            Console.WriteLine($"  {faction.Key,-11} {string.Join("  ", faction.Select(hero => scores[hero]))}");
        // All scores of a rarity hold the same middle, so one of each is enough.
        var middles = scores.Values.DistinctBy(score => score.Duels.Contender.charValue).OrderBy(score => score.Duels.Contender.charValue.RarityIndex());
        Console.WriteLine($"won by these middles: {string.Join("  ", middles.Select(score => $"{score.Duels.Contender.charValue} {score.CampaignWonByItsMiddle:0}"))}");
        return scores.Values;
    }

    static void PrintRarities(Duels duels)
    {
        // Pairs each rarity with the next one: A, B, C gives A with B, and B with C.
        foreach (var (lower, higher) in ObjectRarityExtension.OBJECT_RARITY_ORDER.Zip(ObjectRarityExtension.OBJECT_RARITY_ORDER.Skip(1)))
        {
            var heroes = duels.Heroes.Where(hero => hero.charValue == higher).ToArray();
            // Without heroes, the share of battles below would be a division by zero.
            if (heroes.Length == 0) continue;
            // Seven heroes get 285 battles each, but Measure fights in pairs and makes it 286. The
            // percentage is therefore taken from the battles counted, not from the constant.
            var scores = heroes.SideBySide(hero => duels.Measure(hero, lower, BattlesOfOneRarity / heroes.Length)).Values;
            // Whole-number division rounds down: 2 of 3 is 66 %.
            Console.WriteLine($"{higher} against {lower}: won {100 * scores.Sum(score => score.Won) / scores.Sum(score => score.Battles)} %");
        }
    }

    static void PrintDragons(Duels duels, string? who)
    {
        var dragons = duels.Dragons.Where(dragon => IsMeant(dragon, who)).ToArray();
        var scores = dragons.SideBySide(dragon => duels.Measure(dragon, dragon.charValue, Battles));
        foreach (var rarity in dragons.GroupBy(dragon => dragon.charValue))
            Console.WriteLine($"{rarity.Key} dragons against their peers: {string.Join("  ", rarity.Select(dragon => scores[dragon]))}");
        // A dragon with a seldom used ability isn't in balance either, whatever its win rate.
        Console.WriteLine($"dragons in balance: {scores.Values.Count(score => score.IsWithin(FurthestDragon))} of {dragons.Length}");
    }

    /// <summary>
    /// No filter, or an empty one, means everybody. Names must match exactly, including case and
    /// spaces, and a faction's name selects all its members.
    /// </summary>
    public static bool IsMeant(CharacterBaseData hero, string? who) => who is null or "" || who.Split(',').Any(name => name == hero.CharClass || name == $"{hero.faction}");
}
