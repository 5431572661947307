using Infrastructure.Chance;
using Infrastructure.Collections;
using Infrastructure.Spare;
using Xunit;

namespace Tests.Infrastructure;

public sealed class CollectionTests : IDisposable
{
    readonly Reports reports = new();

    public void Dispose() => reports.Dispose();

    [Fact]
    public void Equals_stand_in_a_heap_where_the_search_meets_them()
    {
        var heap = new Heap<(int Cost, string Name)>(Comparer<(int Cost, string Name)>.Create((a, b) => a.Cost.CompareTo(b.Cost)));
        Assert.Equal([0, 0, 0, 1, 4], new[] { "a", "b", "c", "d", "z" }.Select(name => heap.Add((name == "z" ? 9 : 5, name))));
        Assert.Equal("{(5, c); (5, d); (5, b); (5, a); (9, z)}", heap.ToString());
        Assert.Equal("z", heap.Pop().Name);
        Assert.Equal(~4, heap.IndexOf((7, "")));
        heap.RemoveDuplicates();
        Assert.Equal("a", Assert.Single(heap).Name);
        heap.AddDuplicates = false;
        Assert.Equal(-1, heap.Push((5, "e")));
    }

    [Theory]
    [InlineData("1 2 2 2 3", 1, "1 2 3")]
    [InlineData("1 2 2", 1, "1 2")]
    [InlineData("1 2 2 3", 0, "1 3")]
    public void A_heap_keeps_so_many_of_a_kind(string numbers, int keep, string expected)
    {
        var heap = new Heap<int>();
        heap.AddRange(numbers.Split(' ').Select(int.Parse));
        heap.LimitOccurrences(2, keep);
        Assert.Equal(expected, string.Join(' ', heap));
    }

    /// These methods must always use the same number of random values from the same ranges, since results of seeds would change otherwise.
    [Fact]
    public void Picks_draw_in_their_given_way()
    {
        var draws = new Draws();
        using var scope = GameRandom.ScopedOverride(draws);
        List<string> list = ["a", "b", "c"];
        IEnumerable<string> sequence = list.Where(_ => true);

        Assert.Equal("c", Drawn("3", () => list.RandomElement()));
        Assert.Equal("a", Drawn("1", () => list.RandomElement(fromFirst: 1)));
        Assert.Equal("a", Drawn("1 2 3", () => sequence.RandomElement()));
        Assert.Equal("b", Drawn("5", () => list.Zip([0, 5, 0]).ToList().RandomElementForWeights().Item));
        Assert.Equal("a", Drawn("", () => new[] { ("a", 0) }.RandomElementForWeights().Item));
        Assert.Equal("c", Drawn("double", () => list.PickByWeights(item => item == "b" ? 0 : 2)));
        Assert.Equal("none", Drawn("double", () => Array.Empty<string>().PickByWeights(_ => 1, "none")));
        Assert.Equal("c b", Drawn("3 2", () => string.Join(' ', list.RandomElements(2))));
        Assert.Equal("a b c", Drawn("", () => string.Join(' ', list.RandomElements(3))));
        Assert.Equal("a b c", Drawn("3 2", () => string.Join(' ', list.RandomElementsToBuffer<string, List<string>>(9))));
        Assert.Equal("c", Drawn("2..3", () => list.ToArray().RandomStartingFrom(2)));
        Assert.Null(Drawn("", () => new List<string>().RandomElement()));
        Assert.Equal("Borked state: RandomElement for a list of size 0", reports.Messages.Single());

        T Drawn<T>(string expected, Func<T> pick)
        {
            draws.All.Clear();
            var picked = pick();
            Assert.Equal(expected, string.Join(' ', draws.All));
            return picked;
        }
    }

    [Theory]
    [InlineData(11, int.MaxValue, "xx")]
    [InlineData(11, 1, "x")]
    [InlineData(8, int.MaxValue, "xy")]
    [InlineData(0, int.MaxValue, "")]
    public void An_amount_is_split_into_the_most_valuable_items(int amount, int limit, string expected)
        => Assert.Equal(expected, string.Concat(new[] { ("y", 3), ("x", 5) }.AllocateItemsBySum(amount, limit)));

    [Fact]
    public void Lists_answer_where_nothing_is()
    {
        List<int> list = [1, 2, 3, 4];
        Assert.Equal(0, list.TryGetAtIndex(7));
        Assert.Equal(9, list.TryGetAtIndexSilent(-1, 9));
        Assert.Equal(["TryGetIndex<Int32> out of bounds for index 7"], reports.Messages);
        Assert.Equal([4, 2], list.RemoveAndReturn(number => number % 2 == 0));
        Assert.Equal([1, 3], list);
        List<string?> names = ["a", "b", "a"];
        Assert.Equal("a", names.ReturnFirstAndNullify(name => name == "a"));
        Assert.Equal(["a", "b", null], names);
        Assert.Equal((true, false), (((int[]?)null).SafeSequenceEqual(null), ((int[]?)null).IsEqualTo(null)));
    }

    [Theory]
    [InlineData(3, 7, "3-7")]
    [InlineData(95, 101, "95-101")]
    [InlineData(250, 1234, "250-1240")]
    [InlineData(1001, 1001, "1000-1100")]
    [InlineData(1500, 1500, "1500")]
    public void Ranges_widen_to_round_numbers(int min, int max, string expected) => Assert.Equal(expected, (min, max).GetRangeString());

    [Fact]
    public void An_enum_dictionary_always_has_all_members()
    {
        var made = 0;
        var table = new EnumDictionary<DayOfWeek, int>(_ => ++made);
        table[DayOfWeek.Monday] = 99;
        Assert.True(table.Remove(DayOfWeek.Monday));
        Assert.Equal((7, 8), (table.Count, table[DayOfWeek.Monday]));
        Assert.True(table.Remove(new KeyValuePair<DayOfWeek, int>(DayOfWeek.Monday, 8)));
        Assert.False(table.ContainsKey(DayOfWeek.Monday));
        table.Clear();
        Assert.Equal((7, 15), (table.Count, made));
    }

    [Fact]
    public void Partners_leave_each_other_for_new_ones()
    {
        var pairs = new TwoWayDictionary<string, string>();
        pairs.Add("a", "x");
        pairs.Add("b", "y");
        Assert.Equal("Duplicate key: a", Assert.Throws<ArgumentException>(() => pairs.Add("a", "y")).Message);
        Assert.Equal("Duplicate value: x", Assert.Throws<ArgumentException>(() => pairs.Add("c", "x")).Message);
        pairs.Set("a", "y");
        Assert.Equal(("a", 1), (pairs.GetKey("y"), pairs.Count));
        Assert.False(pairs.ContainsKey("b") || pairs.ContainsValue("x"));
    }

    [Fact]
    public void A_lookup_drops_a_group_with_its_last_element()
    {
        var lookup = new[] { "apple", "bean", "avocado" }.ToEasyLookup(word => word[0]);
        Assert.Equal(["apple", "avocado"], lookup.GetAll('a'));
        lookup.Add("bean");
        lookup.Remove("bean");
        Assert.False(lookup.ContainsKey('b'));
        Assert.Null(lookup.Get('b'));
    }

    [Fact]
    public void Dictionaries_keep_what_they_have()
    {
        var main = new Dictionary<string, int> { ["a"] = 1 };
        main.MergeIn(new() { ["a"] = 2, ["b"] = 3 }, new() { ["b"] = 4, ["c"] = 5 });
        Assert.Equal("a1 b3 c5", string.Join(' ', main.Select(entry => entry.Key + entry.Value)));
        main.RemoveAllExcept("b", expectValue: true);
        Assert.Equal(3, Assert.Single(main).Value);
        main.RemoveAllExcept("z", expectValue: true);
        Assert.Empty(main);
        Assert.Equal("RemoveAllExcept: Expected dictionary to contain key z, but it didn't. Keys present: b.Cleared dictionary anyway", reports.Messages.Single());
    }

    /// Always returns the highest number, and records the requested ranges.
    sealed class Draws : IGameRandom
    {
        public List<string> All { get; } = [];

        public double NextDouble()
        {
            All.Add("double");
            return 0.99;
        }

        public int Next(int minValue, int maxValue)
        {
            All.Add(minValue == 0 ? $"{maxValue}" : $"{minValue}..{maxValue}");
            return maxValue - 1;
        }
    }
}
