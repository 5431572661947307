using System.Diagnostics.CodeAnalysis;
using Infrastructure.Logging;

namespace Infrastructure.Collections;

/// The part that searches and changes lists without allocating.
public static partial class ListExtensionMethods
{
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? self) => string.IsNullOrEmpty(self);
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this IEnumerable<T>? enumerable) => enumerable is null || !enumerable.Any();

    public static bool Exists<T>(this IReadOnlyList<T> list, Predicate<T> predicate)
    {
        for (var i = 0; i < list.Count; i++)
            if (predicate(list[i])) return true;
        return false;
    }

    public static T? Find<T>(this IReadOnlyList<T> list, Predicate<T> predicate)
    {
        for (var i = 0; i < list.Count; i++)
            if (predicate(list[i])) return list[i];
        return default;
    }

    /// Adds all matches to the result. True if the result isn't empty afterwards.
    public static bool FindAll<T>(this IReadOnlyList<T> list, Predicate<T> predicate, List<T> result)
    {
        for (var i = 0; i < list.Count; i++)
            if (predicate(list[i])) result.Add(list[i]);
        return result.Count > 0;
    }

    public static int IndexOf<T>(this IReadOnlyList<T> list, T value)
    {
        for (var i = 0; i < list.Count; i++)
            if (EqualityComparer<T>.Default.Equals(list[i], value)) return i;
        return -1;
    }

    public static bool HasIndex<T>([NotNullWhen(true)] this IReadOnlyList<T>? list, int index) => list is not null && index >= 0 && index < list.Count;

    /// The item at the index. Reports an error and returns the default if the index is out of range.
    public static T? TryGetAtIndex<T>(this IReadOnlyList<T> list, int index, string? errorMessage = null)
    {
        if (list.HasIndex(index)) return list[index];
        VududuzLogger.LogReportedError(errorMessage ?? $"TryGetIndex<{typeof(T).Name}> out of bounds for index {index}");
        return default;
    }

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static T? TryGetAtIndexSilent<T>(this IReadOnlyList<T> list, int index, T? defaultValue = default)
        => list.HasIndex(index) ? list[index] : defaultValue;

    /// Compares two lists item by item. True if both are null.
    public static bool SafeSequenceEqual<T>(this IReadOnlyList<T>? first, IReadOnlyList<T>? second)
        => ReferenceEquals(first, second) || first.IsEqualTo(second);

    /// Compares two lists item by item. False if both are null.
    public static bool IsEqualTo<T>(this IReadOnlyList<T>? list1, IReadOnlyList<T>? list2)
    {
        if (list1 is null || list2 is null || list1.Count != list2.Count) return false;
        for (var i = 0; i < list1.Count; i++)
            if (!EqualityComparer<T>.Default.Equals(list1[i], list2[i])) return false;
        return true;
    }

    /// Removes all matches and returns them, last match first.
    public static List<T> RemoveAndReturn<T>(this List<T>? collection, Predicate<T>? predicate) => collection.RemoveAndReturn(predicate, item => item);

    public static List<TOut> RemoveAndReturn<TIn, TOut>(this List<TIn>? collection, Predicate<TIn>? predicate, Func<TIn, TOut>? transformer)
    {
        var removed = new List<TOut>();
        if (collection is null || predicate is null || transformer is null) return removed;
        for (var i = collection.Count - 1; i >= 0; i--)
        {
            if (!predicate(collection[i])) continue;
            removed.Add(transformer(collection[i]));
            collection.RemoveAt(i);
        }
        return removed;
    }

    /// Finds the last match, replaces it by null and returns it.
    public static T? ReturnFirstAndNullify<T>(this List<T?>? collection, Predicate<T?>? predicate) where T : class
    {
        if (collection is null || predicate is null || collection.FindLastIndex(predicate) is not (>= 0 and var index)) return null;
        var found = collection[index];
        collection[index] = null;
        return found;
    }

    public static List<T> ReverseAndReturn<T>(this List<T> list)
    {
        var reversed = new List<T>(list);
        reversed.Reverse();
        return reversed;
    }

    /// Adds an entry for each enum member that has none.
    public static void FillEnumValues<TResult, TEnum>(this List<TResult> list, Func<TResult, TEnum> enumKeyExtractor, Func<TEnum, TResult> initialValueCreator)
        where TEnum : struct, Enum
    {
        var known = list.Select(enumKeyExtractor).ToHashSet();
        list.AddRange(Enum.GetValues<TEnum>().Where(value => !known.Contains(value)).Select(initialValueCreator));
    }

    /// Replaces the content of an existing collection.
    public static TCollection ToExistingCollection<TItem, TCollection>(this IEnumerable<TItem>? enumerable, TCollection toUse)
        where TCollection : ICollection<TItem>
    {
        toUse.Clear();
        foreach (var item in enumerable ?? []) toUse.Add(item);
        return toUse;
    }

    public static List<TItem> ToExistingList<TItem>(this IEnumerable<TItem>? enumerable, List<TItem> toUse) => enumerable.ToExistingCollection(toUse);
}
