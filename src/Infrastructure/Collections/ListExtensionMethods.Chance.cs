using Infrastructure.Chance;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Infrastructure.Collections;

/// The part that selects random items from lists. The number of random values that each method draws, and their ranges, must not change: seeded rolls of
/// saved games repeat them.
public static partial class ListExtensionMethods
{
    public static T? PickByWeights<T>(this IReadOnlyList<T> possibilities) where T : IWeighted => possibilities.PickByWeights(item => item.Weight);

    public static T? PickByWeights<T>(this IReadOnlyList<T> items, Func<T, float> weightFunction, T? defaultResult = default)
    {
        var total = 0f;
        for (var i = 0; i < items.Count; i++) total += weightFunction(items[i]);
        var (left, last) = (GameRandom.NextFloatInRange(0, total), defaultResult);
        for (var i = 0; i < items.Count; i++)
        {
            var weight = weightFunction(items[i]);
            if (left < weight) return items[i];
            if (weight > 0) last = items[i];
            left -= weight;
        }
        return last;                                              // rounding can, very rarely, lead past the last item
    }

    /// Picks a random element in one pass, for sequences without a count. Returns the default value if the sequence is empty.
    public static T? RandomElement<T>(this IEnumerable<T> enumerable)
    {
        var (result, seen) = (default(T), 0);
        foreach (var item in enumerable)
            if (GameRandom.Next(++seen) == 0) result = item;
        return result;
    }

    public static T? RandomElement<T>(this IReadOnlyList<T> list) => list.RandomElement(list.Count);

    public static T? RandomElement<T>(this IReadOnlyList<T> list, int fromFirst)
    {
        if (list.Count > 0) return list[GameRandom.Next(Math.Min(fromFirst, list.Count))];
        VududuzLogger.LogReportedError("Borked state: RandomElement for a list of size 0");
        return default;
    }

    public static T? RandomElement<T>(this List<T> list, bool shouldRemove)
    {
        var picked = list.RandomElement(list.Count);
        if (shouldRemove) list.Remove(picked!);
        return picked;
    }

    public static (T Item, int Weight) RandomElementForWeights<T>(this IReadOnlyList<(T Item, int Weight)> list)
    {
        if (list.Count == 0)
        {
            VududuzLogger.LogReportedError("Borked state: RandomElementForWeights for a list of size 0");
            return default;
        }
        if (list.Count == 1) return list[0];
        var total = 0;
        for (var i = 0; i < list.Count; i++) total += Math.Max(list[i].Weight, 0);
        if (total < 1)
        {
            VududuzLogger.LogError("Total weights are out of range, returning first item");
            return list[0];
        }
        var (drawn, running) = (GameRandom.Next(total), 0);
        for (var i = 0; i < list.Count; i++)
            if (drawn < (running += list[i].Weight)) return list[i];
        BugsnagWrapper.Breadcrumb("Did not find a random index");  // possible only with negative weights
        return list[0];
    }

    /// Picks several random elements. Without repeats, a pool that is too small is returned whole, in its order.
    public static IReadOnlyList<T> RandomElements<T>(this IReadOnlyList<T> pool, int items, bool allowRepeats = false)
    {
        if (items >= pool.Count && !allowRepeats) return [.. pool];
        var left = new List<T>(pool);
        var picked = new List<T>();
        for (var i = 0; i < items; i++) picked.Add(left.RandomElement(shouldRemove: !allowRepeats)!);
        return picked;
    }

    public static TCollection RandomElementsToBuffer<TItem, TCollection>(this IEnumerable<TItem> source, int count, TCollection? buffer = null)
        where TCollection : class, ICollection<TItem>, new()
    {
        var shuffled = new List<TItem>(source);
        shuffled.Shuffle();
        return shuffled.Take(count).ToExistingCollection(buffer ?? new());
    }

    public static void Shuffle<T>(this IList<T> list) => list.Shuffle(GameRandom.Active);

    public static void Shuffle<T>(this IList<T> list, IGameRandom random)
    {
        for (var n = list.Count; n > 1;)
        {
            var k = random.Next(n--);
            (list[n], list[k]) = (list[k], list[n]);
        }
    }

    /// Splits an amount into items, using the most valuable ones as often as possible. A remainder that no further item fits is dropped. The limit applies to
    /// the total number of items.
    public static List<T> AllocateItemsBySum<T>(this IEnumerable<(T Item, int Value)> list, int amount, int sameItemLimit = int.MaxValue)
    {
        var taken = new List<T>();
        foreach (var (item, value) in list.OrderByDescending(entry => entry.Value))
            for (; value > 0 && value <= amount && taken.Count < sameItemLimit; amount -= value) taken.Add(item);
        return taken;
    }

    /// Scales the numbers so that their sum is 1.
    public static List<float> Normalize(this List<float> numbers)
    {
        var sum = 0f;
        foreach (var number in numbers) sum += number;
        if (sum != 0) return numbers.ConvertAll(number => number / sum);
        VududuzLogger.LogReportedError("Trying to normalize a list with a sum of 0");
        return numbers;
    }
}
