using Game.Characters;
using Game.StaticData.Tables;
using Infrastructure.Chance;
using Xunit;

namespace Tests.StaticData;

public class PerEnumDataTests
{
    /// Common comes first though its number is the last, and weights of 0 are never drawn.
    [Fact]
    public void MembersAreDrawnByTheirWeights()
    {
        var weights = new PerRarityData<int> { { ObjectRarity.Common, 3 }, { ObjectRarity.Epic, 1 } };
        using var scope = GameRandom.ScopedOverride(seed: 5);
        var drawn = Enumerable.Range(0, 4000).Select(_ => weights.GetRandomEnumValueByWeights()).ToLookup(rarity => rarity);

        Assert.Equal([ObjectRarity.Common, ObjectRarity.Uncommon, ObjectRarity.Rare, ObjectRarity.Epic, ObjectRarity.Legendary], weights.Select(entry => entry.Key));
        Assert.Equal([ObjectRarity.Common, ObjectRarity.Epic], drawn.Select(group => group.Key).Order(ObjectRarityExtension.COMPARER));
        Assert.InRange(drawn[ObjectRarity.Epic].Count(), 900, 1100);
    }
}
