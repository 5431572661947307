/*
 * Checks the tables that hold one value per enum member: their order, weighted drawing,
 * completeness, comparison and treatment of numbers without a place. Reflection finds the table
 * types, so that new ones are tested as well, and Fill writes and reads back each member. For
 * numbers without a place, Try reads and writes one while counting error reports, and Outcome
 * turns a refusal into a word.
 */
using System.Reflection;
using Game.Characters;
using Game.Empire;
using Game.QuickGo;
using Game.Spare;
using Game.StaticData.Tables;
using Infrastructure.Chance;
using Tests.Infrastructure;
using Xunit;

namespace Tests.StaticData;

public class PerEnumDataTests
{
    /// The common rarity comes first although it has the last number. Members with a weight of 0 are never selected.
    [Fact]
    public void MembersAreDrawnByTheirWeights()
    {
        var weights = new PerRarityData<int> { { ObjectRarity.Common, 3 }, { ObjectRarity.Epic, 1 } };
        using var scope = GameRandom.ScopedOverride(seed: 5);
        var drawn = Enumerable.Range(0, 4000).Select(_ => weights.GetRandomEnumValueByWeights()).ToLookup(rarity => rarity);

        // All five members are listed, though only two were given a weight.
        Assert.Equal([ObjectRarity.Common, ObjectRarity.Uncommon, ObjectRarity.Rare, ObjectRarity.Epic, ObjectRarity.Legendary], weights.Select(entry => entry.Key));
        Assert.Equal([ObjectRarity.Common, ObjectRarity.Epic], drawn.Select(group => group.Key).Order(ObjectRarityExtension.COMPARER));
        // Weights of 3 and 1 give Epic a quarter of the 4000 draws, about 1000. The fixed seed
        // makes the count the same on each run.
        Assert.InRange(drawn[ObjectRarity.Epic].Count(), 900, 1100);
    }

    /// Every type of table must have a value for each member.
    [Fact]
    public void Every_table_has_a_place_for_each_of_its_members()
    {
        // Takes the concrete generic classes that derive directly from PerEnumData and closes them
        // with string. This works for tables with a single type parameter, the value's type.
        var tables = typeof(PerEnumData<,>).Assembly.GetTypes()
            .Where(type => type is { IsAbstract: false, IsGenericTypeDefinition: true, BaseType: { IsGenericType: true } table } && table.GetGenericTypeDefinition() == typeof(PerEnumData<,>))
            .Select(type => type.MakeGenericType(typeof(string))).ToArray();
        // Without this line a search that finds nothing would pass, because Assert.All accepts an
        // empty list.
        Assert.True(tables.Length > 30);
        // Fill needs the enum as a type argument, which is known only at run time, so it is taken
        // from the table's base type and the method is called by reflection.
        Assert.All(tables, table => typeof(PerEnumDataTests).GetMethod(nameof(Fill), BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(table.BaseType!.GetGenericArguments()[0]).Invoke(null, [Activator.CreateInstance(table)]));
    }

    static void Fill<TEnum>(PerEnumData<TEnum, string> table) where TEnum : struct, Enum
    {
        var members = table.Select(entry => entry.Key).ToArray();
        foreach (var member in members) table.Add(member, $"{member}");
        // Each member stores its own name, so two members sharing a place would show up: the later
        // name would have overwritten the earlier.
        Assert.Equal(members.Select(member => $"{member}"), members.Select(member => table[member]));
    }

    /// Each row contains the result of reading, the one of writing, and the number of error reports.
    [Fact]
    public void EachTableHasItsWayWithNumbersThatHaveNoPlace()
    {
        Assert.Equal("refused, refused, 0", Try(new PerRarityData<string>(), 5));
        // Castle is a named member of its enum and is still refused, so being declared doesn't
        // guarantee a place.
        Assert.Equal("refused, refused, 0", Try(new PerKingdomStructureTypeData<string>(), (int)KingdomStructureType.Castle));
        Assert.Equal("refused, passed, 0", Try(new PerCharacterFactionData<string>(), 15));
        Assert.Equal("refused, passed, 0", Try(new PerRoleCategoryData<string>(), 4));
        Assert.Equal("passed, passed, 0", Try(new PerHeroTagData<string>(), 12));
        Assert.Equal("passed, passed, 2", Try(new PerFactionGroupData<string>(), 4));
        Assert.Equal("passed, passed, 2", Try(new PerDragonFoodColorData<string>(), 7));
        Assert.Equal("passed, passed, 2", Try(new PerDragonFoodSizeData<string>(), 9));
        Assert.Equal("passed, passed, 1", Try(new PerGoOptionTypeData<string>(), 99));
        Assert.Equal("passed, passed, 2", Try(new PerTalentItemTypeData<string>(), 3));
        // The same number as just before, in a new table, is accepted without a report. The memory
        // of what was reported outlives the table, so the order of these two lines matters.
        Assert.Equal("passed, passed, 0", Try(new PerTalentItemTypeData<string>(), 3));
        Assert.Equal("passed, refused, 1", Try(new PerRewardTypeData<string>(), 4));
        Assert.Equal("passed, refused, 0", Try(new PerRewardTypeData<string>(), 21));
    }

    static string Try<TEnum>(PerEnumData<TEnum, string> table, int number) where TEnum : struct, Enum
    {
        using var reports = new Reports();
        // Enum.ToObject also accepts numbers that no member has.
        var enumValue = (TEnum)Enum.ToObject(typeof(TEnum), number);
        // The parts are evaluated from left to right, so the count covers both reading and
        // writing. A read that passes must give null.
        var answers = $"{Outcome(() => Assert.Null(table[enumValue]))}, {Outcome(() => table.SettableInstance[enumValue] = "lost")}, {reports.All.Count}";
        // Even when writing passes, "lost" must not have landed in the place of a real member.
        Assert.All(table, entry => Assert.Null(entry.Value));
        return answers;
    }

    static string Outcome(Action action)
    {
        try { action(); }
        catch (ArgumentOutOfRangeException refusal) when (refusal.ParamName == "enumValue") { return "refused"; }
        return "passed";
    }

    [Fact]
    public void TablesOfNumbersAreComparedByTheirValues()
    {
        PerRarityData<int> odds = new() { { ObjectRarity.Epic, 5 } }, same = new() { { ObjectRarity.Epic, 5 } }, other = new() { { ObjectRarity.Rare, 5 } };
        // Equal tables must also have equal hash codes, or they would not be found again as keys
        // in a dictionary.
        Assert.Equal((true, odds.GetHashCode()), (odds.Equals(same), same.GetHashCode()));
        Assert.False(odds.Equals(other));
        Assert.False(new PerRarityData<float>().Equals(new PerRarityData<int>()));
        // Comparing by values isn't common to all tables: two empty ones of this type count as
        // different.
        Assert.False(new PerCharacterClassData<int>().Equals(new PerCharacterClassData<int>()));
    }
}
