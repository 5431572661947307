/*
 * Checks how large random enemy parties become and how often one character may be in them. Each
 * row describes the candidates in a short text, from which the test builds the probabilities,
 * draws 60 parties with a fixed seed and compares the sizes that occurred.
 */
using Game.Stages;
using Infrastructure.Chance;
using Xunit;

namespace Tests.Stages;

public sealed class EnemySpawnTests
{
    /// No character has the id 0, so such a place stays empty.
    [Theory]
    [InlineData(3, 5, "7x0", "3 4 5")]
    [InlineData(5, 5, "7x2", "2")]
    [InlineData(5, 5, "7x2 8x0", "5")]
    [InlineData(5, 5, "7x1 0x0", "0 1")]
    [InlineData(5, 5, "", "0")]
    public void Chance_puts_a_party_together_within_its_limits(int least, int most, string candidates, string sizes)
    {
        using var randomScope = GameRandom.ScopedOverride(seed: 3);
        var probabilities = new EnemySpawnProbabilities
        {
            MinPartySize = least,
            MaxPartySize = most,
            EnemyProbabilities = [.. candidates.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(one => one.Split('x')).Select(one => new SingleEnemyProbability(int.Parse(one[0]), 1, int.Parse(one[1])))],
        };
        var parties = Enumerable.Range(0, 60).Select(_ => probabilities.GetRandomEnemyDefinition().characterIds).ToArray();
        // Lists the different sizes in rising order, so "3 4 5" asks that each of the three turns
        // up at least once in the 60 draws.
        Assert.Equal(sizes, string.Join(' ', parties.Select(party => party.Count).Distinct().Order()));
        Assert.All(probabilities.EnemyProbabilities.Where(one => one.maxInParty > 0), one => Assert.All(parties, party => Assert.InRange(party.Count(id => id == one.characterId), 0, one.maxInParty)));
    }
}
