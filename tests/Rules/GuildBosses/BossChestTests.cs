/*
 * Checks which chest some damage wins and which one comes next, and that the health of each boss
 * stays far below the highest int.
 */
using Game.GuildBosses;
using Game.Rewards;
using Game.StaticData;
using Tests.Cloud;
using Xunit;

namespace Tests.GuildBosses;

public sealed class BossChestTests
{
    /// <summary>
    /// Two chests, at 1,000 and 5,000 damage; their amounts of gold, 1 and 2, tell them apart in
    /// the results.
    /// </summary>
    static readonly GuildBossData boss = new(1, 1, 1, 0, new(100, 1000, 2, 1), [new(1000, new(RewardType.gold, 1)), new(5000, new(RewardType.gold, 2))]);

    [Theory]
    [InlineData(0, null, 1000)]
    [InlineData(999, null, 1000)]
    [InlineData(1000, 1, 5000)]
    [InlineData(4999, 1, 5000)]
    [InlineData(5000, 2, null)]
    public void Damage_wins_the_best_chest_that_it_reaches(int damage, int? won, int? next)
    {
        // Reaching the mark exactly is enough: 999 wins nothing, 1,000 the first chest. After the
        // last chest there is no next one, hence null.
        Assert.Equal(won, boss.GetRewardForDamage(damage)?.amount);
        Assert.Equal(next, boss.GetNextRewardForDamage(damage)?.requiredDamage);
    }

    /// The sum of all members' damage is stored in a number of the same size.
    [Fact]
    public void No_bosss_health_comes_near_the_highest_number()
    {
        using var content = DataLoader.Replace(RealContent.Tables);
        var world = new PlainWorld(isPeopled: false);
        // The upper bound is 268,435,455, so even eight times a boss's health still fits into an
        // int.
        foreach (var type in Enum.GetValues<GuildBossType>())
            foreach (var difficulty in GuildBossDifficultyExtensionMethods.ORDERED) Assert.InRange(world.BossHealth((int)type, (int)difficulty), 500_000, int.MaxValue / 8);
    }
}
