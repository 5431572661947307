/*
 * Draws each distinct guild boss chest 100,000 times and checks the outcome against the
 * probabilities that the game's own view model shows. Print gathers the chests from the boss
 * table, counts in how many draws each kind of reward turned up, and gets the promised share from
 * Told. A chest passes if no kind is off by more than MostOff.
 */
using Game.Characters;
using Game.GuildBosses;
using Game.Rewards.Chances;
using Game.Rewards.Probabilities;
using Game.StaticData;
using Infrastructure.Chance;
using Tests.Players;

/// Compares the contents of guild boss chests with the odds shown to the player.
static class BossChestOdds
{
    const int Draws = 100_000;
    /// <summary>
    /// In percentage points. Chance alone gives a share of 50% a standard error of about 0.16
    /// points in 100,000 draws, so this allows about three of them.
    /// </summary>
    const double MostOff = .5;

    [Benchmark("bosses chests", "compares 100,000 chests of each kind with their displayed odds")]
    public static void Print()
    {
        using var home = GrownPlayer.AtHome(day: 30);
        var (bosses, chestFactory, kept) = (DataLoader.Table<GuildBossesDataObject>(), home.Get<GuildBossChestFactory>(), 0);
        var kinds =
            (from type in new[] { GuildBossType.Spider, GuildBossType.WarRider }
             from difficulty in bosses.bossesData[type]!.difficultyData
             from row in difficulty.Value!.rewards
             select (Type: type, Reward: row.reward)).DistinctBy(row => row.Reward.var1).ToList();
        foreach (var (type, reward) in kinds)
        {
            var chest = chestFactory.Make(reward, type, type == GuildBossType.Spider ? null : FactionGroup.Ironbound)!;
            using var randomScope = GameRandom.ScopedOverride(reward.var1);
            // Distinct counts a kind once per chest, so a count divided by Draws is the share of
            // chests with at least one of that kind.
            var drawn = Enumerable.Range(0, Draws).SelectMany(_ => chest.DrawRewards(allowArtifactsToExceedLimit: true).Select(DungeonOdds.KindOf).Distinct()).CountBy(kind => kind).ToDictionary();
            // Told gives the chance of at least one: a kind with chance .1 in a bundle drawn 3
            // times is missing with .9 * .9 * .9 = .729, which makes .271. Misses of several
            // bundles are multiplied.
            var told = Told(chest, DataLoader.Table<ChestDefinitions>().Find(reward)!);
            // Union includes kinds that are only drawn or only promised; their other share counts
            // as 0.
            var (farthest, error) = drawn.Keys.Union(told.Keys).Select(kind => (kind, 100 * Math.Abs(drawn.GetValueOrDefault(kind) / (double)Draws - told.GetValueOrDefault(kind)))).MaxBy(one => one.Item2);
            if (error <= MostOff) kept++;
            Console.WriteLine($"{chest.AnalyticsName,-14} {told.Count,3} finds, the farthest off by {error:0.00} points: {farthest}");
        }
        Console.WriteLine($"chests that keep their word: {kept} of {kinds.Count}");
    }

    /// The expected number of each reward per chest. Each bundle is drawn from several times.
    static Dictionary<string, double> Told(ChanceReward chest, ChanceRewardBaseData definition) =>
        new RewardProbabilitiesViewModel(chest.GetRewardsProbabilities(), artifacts: chest.ArtifactRewardMutationData).ItemViewModels
            .Zip(definition.rewardBundles).SelectMany(list => list.First.GroupBy(cell => DungeonOdds.KindOf(cell.Reward!)).Select(alike => (alike.Key, Lacks: Math.Pow(1 - alike.Sum(cell => cell.Chance), list.Second.amountToDraw))))
            .GroupBy(kind => kind.Key).ToDictionary(alike => alike.Key, alike => 1 - alike.Aggregate(1.0, (lacks, one) => lacks * one.Lacks));
}
