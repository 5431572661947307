using System.Diagnostics.CodeAnalysis;

namespace Infrastructure.Caches;

/// A cache that removes the least recently used entry when it is full. Thread-safe.
public sealed class LruCache<TKey, TValue>(int maxLength, Action<TKey, TValue>? onDiscardedAction = null) where TKey : notnull
{
    readonly Lock gate = new();
    readonly Dictionary<TKey, LinkedListNode<(TKey Key, TValue Value)>> nodes = new(maxLength);
    readonly LinkedList<(TKey Key, TValue Value)> newestFirst = [];

    public int UsedCacheSize => nodes.Count;

    public void Set(TKey key, TValue value)
    {
        lock (gate)
        {
            if (nodes.TryGetValue(key, out var node)) newestFirst.Remove(node);
            else if (maxLength == 0) return;
            else if (nodes.Count < maxLength) node = new((key, value));
            else
            {
                node = newestFirst.Last!;                         // reuses the node of the oldest entry, which is removed
                Discard(node);
            }
            node.Value = (key, value);
            newestFirst.AddFirst(node);
            nodes[key] = node;
        }
    }

    public bool TryGet(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        lock (gate)
        {
            value = default;
            if (!nodes.TryGetValue(key, out var node)) return false;
            newestFirst.Remove(node);
            newestFirst.AddFirst(node);
            value = node.Value.Value;
            return true;
        }
    }

    public bool RemoveByKey(TKey key)
    {
        lock (gate)
        {
            if (!nodes.TryGetValue(key, out var node)) return false;
            Discard(node);
            return true;
        }
    }

    public void Clear()
    {
        lock (gate)
        {
            if (onDiscardedAction is not null)
                foreach (var (key, value) in newestFirst) onDiscardedAction(key, value);
            nodes.Clear();
            newestFirst.Clear();
        }
    }

    /// Adds all keys to the buffer, the most recently used first.
    public void FillKeysBuffer(ICollection<TKey> buffer)
    {
        lock (gate)
        {
            buffer.Clear();
            foreach (var (key, _) in newestFirst) buffer.Add(key);
        }
    }

    public void FillValuesBuffer(ICollection<TValue> buffer)
    {
        lock (gate)
        {
            buffer.Clear();
            foreach (var (_, value) in newestFirst) buffer.Add(value);
        }
    }

    /// Removes an entry from the cache after calling onDiscardedAction for it. If that throws, the entry stays.
    void Discard(LinkedListNode<(TKey Key, TValue Value)> node)
    {
        onDiscardedAction?.Invoke(node.Value.Key, node.Value.Value);
        nodes.Remove(node.Value.Key);
        newestFirst.Remove(node);
    }
}
