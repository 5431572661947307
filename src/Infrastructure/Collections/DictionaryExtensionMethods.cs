/*
 * Fills, merges and empties dictionaries in place, so that whoever holds a reference to one sees
 * the change. CreateIfMissing relies on ComputeIfMissing, and two of the methods report unexpected
 * input to the log and carry on instead of throwing.
 */
using System.Collections;
using Infrastructure.Logging;

namespace Infrastructure.Collections;

public static class DictionaryExtensionMethods
{
    public static TValue ComputeIfMissing<TKey, TValue>(this IDictionary<TKey, TValue> dictionary, TKey key, Func<TValue> valueSupplier)
    {
        // The supplier runs only for a missing key, and its value is added after it returns: if it
        // throws, the dictionary stays as it was. It must not add the same key itself, or Add
        // throws.
        if (!dictionary.TryGetValue(key, out var value)) dictionary.Add(key, value = valueSupplier());
        return value;
    }

    public static TValue CreateIfMissing<TKey, TValue>(this IDictionary<TKey, TValue> dictionary, TKey key) where TValue : new()
        => dictionary.ComputeIfMissing(key, static () => new());

    /// Adds entries of other dictionaries. Existing keys keep their values.
    public static void MergeIn<TKey, TValue>(this Dictionary<TKey, TValue> main, params Dictionary<TKey, TValue>[] dictionaries) where TKey : notnull
    {
        // Where several dictionaries share a key, the first of them wins.
        foreach (var dictionary in dictionaries)
            foreach (var (key, value) in dictionary) main.TryAdd(key, value);
    }

    public static void RemoveAllExcept<TKey, TValue>(this IDictionary<TKey, TValue> dictionary, TKey key, bool expectValue)
    {
        // The value must be read before Clear, which would lose it.
        var isPresent = dictionary.TryGetValue(key, out var value);
        if (!isPresent && expectValue)
            VududuzLogger.LogReportedError($"RemoveAllExcept: Expected dictionary to contain key {key}, but it didn't. " +
                $"Keys present: {string.Join(", ", dictionary.Keys)}.Cleared dictionary anyway");
        dictionary.Clear();
        if (isPresent) dictionary.Add(key, value!);
    }

    /// Resets the value of every enum member to its initial value.
    public static void CleanEnumDictionary<TKey, TValue>(this IDictionary<TKey, TValue> dictionary, Func<TKey, TValue>? initialValueProvider = null)
        where TKey : struct, Enum
    {
        if (dictionary is null)
        {
            VududuzLogger.LogReportedError("CleanEnumDictionary: Null dictionary provided!");
            return;
        }
        // Without a provider, values become the type's default, which is null for classes. Missing
        // members get an entry.
        foreach (var key in Enum.GetValues<TKey>()) dictionary[key] = initialValueProvider is null ? default! : initialValueProvider(key);
    }

    /// Clears each collection in the dictionary but keeps its entry.
    public static void ClearCollectionsDictionary<TKey, TCollection>(this IDictionary<TKey, TCollection>? dictionary) where TCollection : IList
    {
        foreach (var collection in dictionary?.Values ?? []) collection.Clear();
    }
}
