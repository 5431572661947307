using Infrastructure.Clocks;
using MemoryPack;

namespace Game.Saves;

/// Things that are remembered for a while, so that something happens to each only once in that time.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TTLSet<T> where T : notnull
{
    [MemoryPackOrder(0)] public Dictionary<T, long> entries { get => field ??= []; set; }

    /// False if the item is still remembered.
    public bool TryAdd(T item, DateTime expireAnythingBefore, DateTime currentTime)
    {
        ClearAnythingBefore(expireAnythingBefore);
        return entries.TryAdd(item, currentTime.toTimestamp());
    }

    public void ClearAnythingBefore(DateTime expireAnythingBefore) => ClearAnythingBefore(expireAnythingBefore.toTimestamp());

    public void ClearAnythingBefore(long expireAnythingBeforeTimestamp)
    {
        foreach (var (item, addedAt) in entries)
            if (addedAt < expireAnythingBeforeTimestamp) entries.Remove(item);
    }
}
