/*
 * Stores items in pages of 32 that stay in place as the list grows. Count gives Add its next slot
 * and tells the enumerator where to stop within the last page.
 */
using System.Collections;

namespace Infrastructure.Collections;

/// A list that grows in blocks, so that it never copies its items.
public sealed class ChunkedList<T> : IReadOnlyCollection<T>
{
    public const int PageSize = 32;

    readonly List<T[]> pages = [];

    public int Count { get; private set; }

    public void Add(T item)
    {
        if (Count % PageSize == 0) pages.Add(new T[PageSize]);
        pages[^1][Count++ % PageSize] = item;
    }

    /// <summary>
    /// Lowers Count by 32 per page, so the removed pages must be full.
    /// </summary>
    public void RemovePages(int start, int count)
    {
        pages.RemoveRange(start, count);
        Count -= count * PageSize;
    }

    public IEnumerator<T> GetEnumerator() => pages.SelectMany(page => page).Take(Count).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
