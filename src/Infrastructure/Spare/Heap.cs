using System.Collections;

namespace Infrastructure.Spare;

/// A sorted list from which the largest item is taken first. A new item goes before the equal one that a binary search finds first.
public sealed class Heap<T>(IComparer<T>? comparer = null, int capacity = 0) : IReadOnlyList<T>
{
    readonly IComparer<T> comparer = comparer ?? Comparer<T>.Default;
    readonly List<T> items = new(capacity);

    public bool AddDuplicates { get; set; } = true;
    public int Count => items.Count;
    public T this[int index] => items[index];

    /// Adds an item and returns its index. -1 if an equal one exists and duplicates aren't allowed.
    public int Add(T item)
    {
        if (!AddDuplicates && Contains(item)) return -1;
        var index = IndexOf(item);
        if (index < 0) index = ~index;
        items.Insert(index, item);
        return index;
    }

    public int Push(T item) => Add(item);

    public void AddRange(IEnumerable<T> added)
    {
        foreach (var item in added) Add(item);
    }

    public T Pop()
    {
        if (Count == 0) throw new InvalidOperationException("The heap is empty.");
        var last = items[^1];
        items.RemoveAt(Count - 1);
        return last;
    }

    public bool Contains(T item) => items.BinarySearch(item, comparer) >= 0;

    /// The index of an equal item. If there is none, the bitwise complement of the index at which it would be inserted.
    public int IndexOf(T item, int start = 0)
    {
        var index = items.BinarySearch(start, Count - start, item, comparer);
        while (index > start && EqualityComparer<T>.Default.Equals(items[index - 1], item)) index--;
        return index;
    }

    public int IndexOf(T item, Func<T, T, bool> areEqual, int start = 0) => items.FindIndex(start, other => areEqual(other, item));

    public int IndexOfMin() => Count == 0 ? -1 : 0;
    public int IndexOfMax() => Count - 1;

    public bool Remove(T item) => items.Remove(item);
    public void RemoveAt(int index) => items.RemoveAt(index);
    public void Clear() => items.Clear();

    /// Keeps only the last of several equal items.
    public void RemoveDuplicates()
    {
        for (var i = Count - 2; i >= 0; i--)
            if (comparer.Compare(items[i], items[i + 1]) == 0) items.RemoveAt(i);
    }

    public void LimitOccurrences(T value, int numberToKeep)
    {
        ArgumentNullException.ThrowIfNull(value);
        for (var i = IndexOf(value); i >= 0 && i < Count; i = IndexOf(value, i))
            if (numberToKeep-- > 0) i++;
            else items.RemoveAt(i);
    }

    public Heap<T> Clone()
    {
        var clone = new Heap<T>(comparer, Count) { AddDuplicates = AddDuplicates };
        clone.items.AddRange(items);
        return clone;
    }

    public override string ToString() => $"{{{string.Join("; ", items)}}}";

    public List<T>.Enumerator GetEnumerator() => items.GetEnumerator();
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
