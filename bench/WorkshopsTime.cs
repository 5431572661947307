/*
 * Rolls every forge level and every recruit and egg summon 100,000 times, and checks that the
 * results come as often as their odds promise. Print measures the screens first, then calls Forge
 * and Summon, which turn their rolls into rows of a chance and a count. Judge reduces the rows to
 * the worst one and keeps the two tallies that Print reports at the end.
 */
using Game.Characters;
using Game.Rewards;
using Game.StaticData;
using Game.StaticData.Tables;
using Game.Summons;
using Game.Summons.Rolling;
using Game.Workshops;
using Game.Workshops.Forge;
using Tests;
using Tests.Players;
using Tests.Saves;

/// Compares the results of workshop jobs with the displayed odds.
sealed class WorkshopsTime : IDisposable
{
    const int Rolls = 100_000, Batch = 100;
    /// <summary>
    /// For a chance of 0.5, a standard error is about 158 of 100,000 rolls, so a count may be up to
    /// 632 away from 50,000.
    /// </summary>
    const double MostErrors = 4;                                  // in standard errors

    readonly Household home = new(new FakeDisk(), content: RealContent.Tables);
    int levels, trueLevels;

    [Benchmark("workshops", "compares 100,000 jobs of every level with their displayed odds, after measuring the screens")]
    public static void Print()
    {
        WorkshopScreenOpenerTime.Print();
        using var workshops = new WorkshopsTime();
        var config = DataLoader.Table<WorkshopConfig>();
        for (var level = 1; level <= config.Forge.Levels.Count; level++) workshops.Forge(level, config.Forge);
        foreach (var id in config.Recruits.Concat(config.Eggs)) workshops.Summon(id);
        Console.WriteLine($"job levels true to their odds: {workshops.trueLevels} of {workshops.levels}");
    }

    public void Dispose() => home.Dispose();

    /// Only one artifact of each job is counted, since all belong to the same set.
    void Forge(int level, WorkshopConfig.ForgeLevelsConfigObject plan)
    {
        // Levels count from 1 but the list from 0. The with expression makes a changed copy, so
        // the table keeps its own artifact count.
        var (generator, config) = (home.Get<ForgeArtifactGenerator>(), plan.Levels[level - 1] with { ArtifactCount = 1 });
        var odds = ForgeArtifactGenerator.OddsOf(config, plan.PossibleSetIds);
        // Fixed seeds that differ for each roll. The largest is about 792 million, which still
        // fits an int.
        var counts = Enumerable.Range(0, Rolls).Select(seed => generator.GenerateArtifactsFromSeed(seed * 7919 + level, config, plan.PossibleSetIds)[0]).CountBy(gear => (gear.artifactSetId, gear.rank)).ToDictionary();
        // A row's chance is the set's share of the weights times the rank's: 1 of 4 and 30 of 100
        // give 0.075. A pair that never came counts as 0.
        Judge($"forge {level}", from set in odds.possibleSetIds
                                from rank in odds.possibleRanks
                                let chance = set.Weight / (double)odds.possibleSetIds.Sum(one => one.Weight) * rank.Weight / odds.possibleRanks.Sum(one => one.Weight)
                                select ($"set {set.Value}, rank {rank.Value}", chance, counts.GetValueOrDefault((set.Value, rank.Value))));
    }

    void Summon(int id)
    {
        var config = DataLoader.Table<SummonDefinitionsObject>().FixedSummons.First(summon => summon.fixedId == id);
        var roller = new HeroSummonRoller(home.Player, new() { config = config.GetCopy() }, 0, [], null, _ => { });
        Dictionary<ObjectRarity, int> counts = [];
        for (var roll = 0; roll < Rolls; roll++)
        {
            if (roll % Batch == 0) roller.Backup();               // discards the state of the previous batch
            roller.TryRollNext();
            var rarity = roller.Results[^1].reward.AsCharacterBaseData!.Rarity;
            counts[rarity] = counts.GetValueOrDefault(rarity) + 1;
        }
        // Percentages become fractions. Entries of 0 are left out, since Judge would divide by a
        // standard error of 0.
        Judge($"{config.analyticsName}", from entry in config.categoryProbabilityMap!
                                         where entry.Value > 0
                                         select ($"{entry.Key}", entry.Value / 100.0, counts.GetValueOrDefault(entry.Key)));
    }

    void Judge(string name, IEnumerable<(string Row, double Chance, int Count)> rows)
    {
        // Divides the distance from the expected count by the binomial standard error. With a
        // chance of 0.1, 10,000 are expected and the error is 94.9, so a count of 10,190 is 2.0
        // errors away.
        var worst = rows.Select(row => (row.Row, row.Chance, Measured: row.Count / (double)Rolls, Errors: Math.Abs(row.Count - Rolls * row.Chance) / Math.Sqrt(Rolls * row.Chance * (1 - row.Chance))))
            .MaxBy(row => row.Errors);
        levels++;
        // The worst row decides for the whole level.
        if (worst.Errors <= MostErrors) trueLevels++;
        Console.WriteLine($"{name,-12} worst row: {worst.Row,-18} shown {worst.Chance,8:p3}  rolled {worst.Measured,8:p3}  {worst.Errors:0.0} standard errors");
    }
}
