/*
 * Checks how a difficulty changes the written data of a stage: enemy strength, reward scales and
 * fixed rewards. The mutator is built from a table with an entry for Hard alone, and each expected
 * value follows from the numbers there. The last test leaves the mutator aside and checks the
 * bundle that enemies drop in battle, which is found through replaced static data.
 */
using Game.Campaign;
using Game.Rewards;
using Game.Stages;
using Game.StaticData;
using Xunit;

namespace Tests.Campaign;

public class StageDataMutatorTests
{
    static readonly PlayerReward small = new(RewardType.gold, amount: 10), large = new(RewardType.diamond, amount: 3);

    readonly StageDataMutator mutator = new(new()
    {
        Economy = new()
        {
            {
                SagaDifficulty.Hard, new()
                {
                    goldScaleDelta = 2,
                    xpScaleDelta = 1,
                    rankConfigs = [new(2, 0), new(4, 30)],
                    ascendConfigs = [new(1), new(3)],
                    rewardConversionConfigs = [new(small, large), new(small, small)],
                }
            },
        },
    });

    [Fact]
    public void ADifficultyMakesEnemiesStronger()
    {
        var written = new EnemySpawnProbabilities { Rank = 2, Level = 25, AscensionLevel = 1, MinPartySize = 3, EnemyProbabilities = [new(7, 1)] };
        // Both lists yield their second entry: rank 2 counts from one and becomes 4 with 30 more
        // levels (25 + 30 = 55), while ascension 1 counts from zero and becomes 3.
        Assert.Equal(written with { Rank = 4, Level = 55, AscensionLevel = 3 }, mutator.GetEnemySpawnProbabilities(written, SagaDifficulty.Hard));
    }

    [Fact]
    public void ADifficultyGivesMoreGoldAndExperience()
    {
        var written = new StageRewards(new("tiles"), [new(RewardType.xp), new(RewardType.gold, 1.5f), new(RewardType.diamond, 4)], [_ => false]);
        var rewards = mutator.GetStageRewards(written, SagaDifficulty.Hard);
        // Experience written without a scale counts as 1, so it becomes 1 + 1 = 2. Gold becomes
        // 1.5 + 2 = 3.5, and diamonds have no delta.
        Assert.Equal([new(RewardType.xp, 2), new(RewardType.gold, 3.5f), new(RewardType.diamond, 4)], rewards.RewardScales);
        Assert.Equal((written.StageRewardBundles, written.BundleRewardFilters), (rewards.StageRewardBundles, rewards.BundleRewardFilters));
    }

    [Fact]
    public void AFixedRewardBecomesAnotherWhateverItsAmount()
    {
        var converted = mutator.ConvertFixedReward(new() { playerReward = new(RewardType.gold, amount: 500), weight = 3, rewardLevel = 2 }, SagaDifficulty.Hard);
        // Only the type is matched: 500 gold finds the entry written for 10. Weight and level are
        // not carried over.
        Assert.Equal((large, 0, 0), (converted.playerReward, converted.weight, converted.rewardLevel));
        // The result is a copy, so changing it cannot alter the conversion table.
        Assert.NotSame(large, converted.playerReward);

        var other = new RewardProbability { playerReward = new(RewardType.xp, amount: 5), weight = 1 };
        Assert.Same(other, mutator.ConvertFixedReward(other, SagaDifficulty.Hard));
    }

    /// Enemies drop the same rewards as the map, but with a much higher share of gold.
    [Fact]
    public void EnemiesDropMostlyGold()
    {
        RewardBundle onTheMap = new()
        {
            label = "tiles",
            rewardProbabilities = [new() { playerReward = small, weight = 5 }, new() { playerReward = large, weight = 5, rewardLevel = 2 }],
        };
        // The bundle is handed over only here, so the replacement must be in place before the
        // lookup by label.
        using var content = DataLoader.Replace(new GameStaticDataContainer().With(new RewardBundlesContainer { Bundles = [onTheMap] }));
        var drops = new StageRewardBundles("tiles").GetInBattleRewardBundle(new RewardDataContainer())!;
        // Gold goes from weight 5 to 100 while the diamond keeps 5, which raises gold from 50% to
        // about 95% of the drops.
        Assert.Equal([(small, 100, 0), (large, 5, 2)], drops.rewardProbabilities!.Select(entry => (entry.playerReward!, entry.weight, entry.rewardLevel)));
    }
}
