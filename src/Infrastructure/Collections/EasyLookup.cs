namespace Infrastructure.Collections;

/// Groups elements by key. Can return the whole group or its first element.
public sealed class EasyLookup<TKey, TElement>(Func<TElement, TKey> keySelector) where TKey : notnull
{
    readonly Dictionary<TKey, List<TElement>> groups = [];

    public EasyLookup<TKey, TElement> Set(IEnumerable<TElement> list)
    {
        groups.Clear();
        foreach (var element in list) Add(element);
        return this;
    }

    public void Add(TElement toAdd) => groups.CreateIfMissing(keySelector(toAdd)).Add(toAdd);

    /// All elements with this key. The group's own list, not a copy.
    public List<TElement> GetAll(TKey key) => groups.GetValueOrDefault(key) ?? [];
    public TElement? Get(TKey key) => groups.TryGetValue(key, out var group) ? group.FirstOrDefault() : default;
    public bool ContainsKey(TKey key) => groups.ContainsKey(key);

    /// Removes all occurrences of the element.
    public void Remove(TElement toRemove)
    {
        var key = keySelector(toRemove);
        if (!groups.TryGetValue(key, out var group)) return;
        group.RemoveAll(element => Equals(element, toRemove));
        if (group.Count == 0) groups.Remove(key);
    }
}

public static class EasyLookupUtils
{
    public static EasyLookup<TKey, TElement> ToEasyLookup<TKey, TElement>(this IEnumerable<TElement> list, Func<TElement, TKey> keySelector)
        where TKey : notnull
        => new EasyLookup<TKey, TElement>(keySelector).Set(list);
}
