/*
 * Checks that a draw from a reward bundle follows the weights and leaves its written definition
 * untouched, with a fixed seed so that the counts repeat.
 */
using Game.Rewards;
using Infrastructure.Chance;
using Xunit;

namespace Tests.Rewards;

public sealed class BundleDrawTests
{
    [Fact]
    public void A_draw_heeds_weights_multipliers_and_filters()
    {
        using var randomScope = GameRandom.ScopedOverride(5);
        var written = new RewardBundle { rewardProbabilities = [Entry(RewardType.gold, 1), Entry(RewardType.xp, 0), Entry(RewardType.energy, 50)] };
        var bundle = written.AddRewards([Entry(RewardType.diamond, 1)]);

        // Energy is filtered out and xp keeps weight 0 after multiplying. Gold weighs 1 and
        // diamond 3, so about 3000 of 4000 draws are diamonds.
        var drawn = Enumerable.Range(0, 4000)
            .Select(_ => bundle.Draw(weightMultiplier: reward => reward.rewardType == RewardType.gold ? 1 : 3, reward => reward.rewardType == RewardType.energy))
            .CountBy(entry => entry!.playerReward!.rewardType).ToDictionary();

        Assert.Equal([RewardType.gold, RewardType.diamond], drawn.Keys.Order());
        Assert.InRange(drawn[RewardType.diamond], 2850, 3150);
        Assert.False(written.HasReward(reward => reward.rewardType == RewardType.diamond));
    }

    static RewardProbability Entry(RewardType type, int weight) => new() { playerReward = new(type, 1), weight = weight };
}
