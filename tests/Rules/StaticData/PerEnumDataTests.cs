using System.Reflection;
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

    /// Whatever it is for, a table holds one value for each member and refuses what is none.
    [Fact]
    public void Every_table_has_a_place_for_each_of_its_members()
    {
        var tables = typeof(PerEnumData<,>).Assembly.GetTypes()
            .Where(type => type is { IsAbstract: false, IsGenericTypeDefinition: true, BaseType: { IsGenericType: true } table } && table.GetGenericTypeDefinition() == typeof(PerEnumData<,>))
            .Select(type => type.MakeGenericType(typeof(string))).ToArray();
        Assert.True(tables.Length > 30);
        Assert.All(tables, table => typeof(PerEnumDataTests).GetMethod(nameof(Fill), BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(table.BaseType!.GetGenericArguments()[0]).Invoke(null, [Activator.CreateInstance(table)]));
    }

    static void Fill<TEnum>(PerEnumData<TEnum, string> table) where TEnum : struct, Enum
    {
        var members = table.Select(entry => entry.Key).ToArray();
        foreach (var member in members) table.Add(member, $"{member}");
        Assert.Equal(members.Select(member => $"{member}"), members.Select(member => table[member]));
        Assert.Throws<ArgumentOutOfRangeException>(() => table[(TEnum)Enum.ToObject(typeof(TEnum), -5)]);
    }
}
