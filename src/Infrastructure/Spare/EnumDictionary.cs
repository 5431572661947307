/*
 * Wraps a Dictionary that the constructor fills through Clear(), using the provider for the
 * initial values. Reads and writes by key go straight to it, while removal by key stores a newly
 * made initial value. The pair methods go through Pairs instead and bypass that reset, so they can
 * change which entries exist.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Infrastructure.Collections;

namespace Infrastructure.Spare;

/// A dictionary with an entry for every enum member. Removing an entry resets it to its initial value.
public sealed class EnumDictionary<TKey, TValue> : IDictionary<TKey, TValue>, IReadOnlyDictionary<TKey, TValue> where TKey : struct, Enum
{
    static readonly TKey[] members = Enum.GetValues<TKey>();
    readonly Dictionary<TKey, TValue> entries = [];
    readonly Func<TKey, TValue> initialValueProvider;

    public EnumDictionary(Func<TKey, TValue>? initialValueProvider = null)
    {
        // Without a provider, entries start as default: 0 for int, null for classes.
        this.initialValueProvider = initialValueProvider ?? (_ => default!);
        // Must come after the assignment above, because Clear() hands the provider on.
        Clear();
    }

    public TValue this[TKey key] { get => entries[key]; set => entries[key] = value; }

    public int Count => entries.Count;
    public bool IsReadOnly => false;
    public ICollection<TKey> Keys => members;
    public ICollection<TValue> Values => entries.Values;
    IEnumerable<TKey> IReadOnlyDictionary<TKey, TValue>.Keys => members;
    IEnumerable<TValue> IReadOnlyDictionary<TKey, TValue>.Values => entries.Values;

    public void Clear() => entries.CleanEnumDictionary(initialValueProvider);
    /// <summary>
    /// Calls the provider again, so one that creates a new list gives this key a fresh list.
    /// </summary>
    public void Clear(TKey key) => entries[key] = initialValueProvider(key);

    public bool Remove(TKey key)
    {
        Clear(key);
        return true;
    }

    /// <summary>
    /// Throws if the key has an entry, as it does from construction on. Change values with the
    /// indexer; this only succeeds after a pair was removed.
    /// </summary>
    public void Add(TKey key, TValue value) => entries.Add(key, value);
    public bool ContainsKey(TKey key) => entries.ContainsKey(key);
    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => entries.TryGetValue(key, out value);

    public void Add(KeyValuePair<TKey, TValue> item) => Pairs.Add(item);
    public bool Contains(KeyValuePair<TKey, TValue> item) => Pairs.Contains(item);
    public void CopyTo(KeyValuePair<TKey, TValue>[] array, int arrayIndex) => Pairs.CopyTo(array, arrayIndex);

    /// Removes the entry completely, in contrast to Remove(key), which resets its value. Clear() adds it again.
    public bool Remove(KeyValuePair<TKey, TValue> item) => Pairs.Remove(item);

    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => entries.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// Dictionary implements the pair methods explicitly, so they are reachable only through this
    /// interface. Its Remove also compares the value, and keeps the entry if that differs.
    /// </summary>
    ICollection<KeyValuePair<TKey, TValue>> Pairs => entries;
}
