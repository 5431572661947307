using Infrastructure.Chance;
using Xunit;

namespace Tests.Infrastructure;

public class ChanceTests
{
    [Fact]
    public void Ranges_keep_their_ends()
    {
        IGameRandom random = new DefaultGameRandom(1);
        Assert.Equal([1, 2, 3], Draws(() => random.NextIntInRange(1, 3)));
        Assert.Equal([1, 2], Draws(() => random.Next(1, 3)));
        Assert.Equal([0.5f, 0.5001f, 0.5002f], Draws(() => random.NextFloat(0.5f, 0.5002f)));
        Assert.Equal([false], Draws(() => random.RandomBool(0)));
        Assert.Equal([true], Draws(() => random.RandomBool(100)));
        Assert.InRange(Enumerable.Range(0, 10000).Count(_ => random.RandomBool(30)), 2800, 3200);
    }

    [Fact]
    public async Task A_seeded_scope_rules_its_own_draws_and_nobody_elses()
    {
        var expected = Rolls(7);
        using var outer = GameRandom.ScopedOverride(1);
        var source = GameRandom.Active;
        var beside = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => Task.Run(() => Rolls(7))));
        Assert.All(beside, rolls => Assert.Equal(expected, rolls));
        Assert.Same(source, GameRandom.Active);
    }

    /// Random results of saved games must stay the same after an update, since calls can be repeated.
    [Theory]
    [InlineData("player-1", RollDomain.AbilityUpgrade, 31, 4, 0, 765085820)]
    [InlineData("", RollDomain.ArtifactSubModifier, -5, 12, 0, 1016821320)]
    [InlineData(null, RollDomain.ArtifactSubModifier, -5, 12, 0, 1016821320)]
    [InlineData("Ærø", RollDomain.GlyphEnchant, 9000000000, 1, 3, 867154707)]
    public void Seeds_never_change(string? accountId, RollDomain domain, long entity, long ordinal, long variant, int seed)
        => Assert.Equal(seed, RollSeed.For(accountId, domain, entity, ordinal, variant));

    [Fact]
    public void Draws_of_a_seed_never_change()
    {
        using var scope = GameRandom.ScopedOverride(765085820);
        Assert.Equal([62, 45, 63, 12, 63, 58], Enumerable.Range(0, 6).Select(_ => GameRandom.Next(100)));
    }

    static int[] Rolls(int seed)
    {
        using var scope = GameRandom.ScopedOverride(seed);
        return [.. Enumerable.Range(0, 1000).Select(_ => GameRandom.Next(1000000))];
    }

    static IEnumerable<T> Draws<T>(Func<T> draw) => Enumerable.Range(0, 200).Select(_ => draw()).Distinct().Order();
}
