/*
 * Small helpers for casts, sequences, lists and membership tests. The list methods change the list
 * they are given and return that same list, so calls can be chained.
 */
using Infrastructure.Logging;

namespace Infrastructure.Collections;

public static class ExtensionMethods
{
    /// Casts the object. Reports an error and returns null if it has another type.
    public static T? AssertIs<T>(this object? target)
    {
        if (target is T expected) return expected;
        VududuzLogger.LogReportedError($"Object of type {target?.GetType().Name ?? "null"} cannot be cast to {typeof(T).Name}");
        return default;
    }

    /// <summary>
    /// The result is lazy and free of duplicates, even when a null item is left out: 1, 1, 2 with
    /// item 2 gives 1, 2.
    /// </summary>
    public static IEnumerable<TItem> UnionSingle<TItem>(this IEnumerable<TItem> target, TItem item, bool allowNulls = false)
        => item is null && !allowNulls ? target.Distinct() : target.Union([item]);

    public static List<T> ReplaceItems<T>(this List<T> list, IEnumerable<T> newItems)
    {
        // Clear comes first, so newItems must not be the list itself or a lazy query over it: it
        // would be empty by then.
        list.Clear();
        list.AddRange(newItems);
        return list;
    }

    public static List<T> ReplaceItemsWith<T>(this List<T> list, T newItem) => list.ReplaceItems([newItem]);

    public static List<T> AddIfNotNull<T>(this List<T> list, T? item) where T : class
    {
        if (item is not null) list.Add(item);
        return list;
    }

    /// <summary>
    /// A null target stays null and nothing is added.
    /// </summary>
    public static void AddRange<T>(this HashSet<T>? target, IEnumerable<T>? items) where T : class => target?.UnionWith(items ?? []);

    public static bool IsContainedIn<T>(this T obj, params ReadOnlySpan<T> args)
    {
        foreach (var arg in args)
            if (EqualityComparer<T>.Default.Equals(arg, obj)) return true;
        return false;
    }

    /// True if the number is in a range that begins at min and contains `max` numbers.
    public static bool IsInRange(this int num, int min, int max) => min <= num && num < min + max;
}
