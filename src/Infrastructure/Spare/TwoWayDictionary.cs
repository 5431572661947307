/*
 * Keeps two dictionaries that mirror each other, so that a search in either direction is a hash
 * lookup. Add and Set both insert through TryAdd, and removal from one side yields the counterpart
 * to remove from the other. Each change must reach both dictionaries, or the two directions would
 * disagree.
 */
using System.Diagnostics.CodeAnalysis;

namespace Infrastructure.Spare;

/// A dictionary that can be searched by key and by value. Both are unique.
public sealed class TwoWayDictionary<TKey, TValue> where TKey : notnull where TValue : notnull
{
    readonly Dictionary<TKey, TValue> keyToValue = [];
    readonly Dictionary<TValue, TKey> valueToKey = [];

    public int Count => keyToValue.Count;
    public IReadOnlyCollection<TKey> Keys => keyToValue.Keys;
    public IReadOnlyCollection<TValue> Values => keyToValue.Values;

    public void Add(TKey key, TValue value)
    {
        // Checked first, so that a failure of TryAdd below can only mean a duplicate value.
        if (ContainsKey(key)) throw new ArgumentException($"Duplicate key: {key}");
        if (!TryAdd(key, value)) throw new ArgumentException($"Duplicate value: {value}");
    }

    public bool TryAdd(TKey key, TValue value)
    {
        // Both sides are checked before either is changed, so a refused pair leaves no half entry.
        if (ContainsKey(key) || ContainsValue(value)) return false;
        keyToValue.Add(key, value);
        valueToKey.Add(value, key);
        return true;
    }

    /// Connects key and value, and removes their former connections.
    public void Set(TKey key, TValue value)
    {
        // Must come first: a null value would otherwise throw only in RemoveByValue, after the key
        // had already lost its old connection.
        ArgumentNullException.ThrowIfNull(value);
        // Both removals are needed for TryAdd to succeed. With a–1 and b–2, Set(a, 2) removes both
        // pairs and leaves only a–2, so Count falls from 2 to 1.
        RemoveByKey(key);
        RemoveByValue(value);
        TryAdd(key, value);
    }

    public TValue GetValue(TKey key)
        => TryGetValue(key, out var value) ? value : throw new KeyNotFoundException($"The specified key - '{key}' was not found.");

    public TKey GetKey(TValue value)
        => TryGetKey(value, out var key) ? key : throw new KeyNotFoundException($"The specified value - '{value}' was not found.");

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => keyToValue.TryGetValue(key, out value);
    public bool TryGetKey(TValue value, [MaybeNullWhen(false)] out TKey key) => valueToKey.TryGetValue(value, out key);
    public bool ContainsKey(TKey key) => keyToValue.ContainsKey(key);
    public bool ContainsValue(TValue value) => valueToKey.ContainsKey(value);

    /// <summary>
    /// An unknown key returns false at once, and the second dictionary isn't touched.
    /// </summary>
    public bool RemoveByKey(TKey key) => keyToValue.Remove(key, out var value) && valueToKey.Remove(value);
    public bool RemoveByValue(TValue value) => valueToKey.Remove(value, out var key) && keyToValue.Remove(key);

    public void Clear()
    {
        keyToValue.Clear();
        valueToKey.Clear();
    }
}
