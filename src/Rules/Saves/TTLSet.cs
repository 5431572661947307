using Infrastructure.Clocks;
using MemoryPack;

namespace Game.Saves;

/// A set whose items expire, so that an action is done only once per item within a period.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TTLSet<T> where T : notnull
{
    [MemoryPackOrder(0)] public Dictionary<T, long> entries { get => field ??= []; set; }

    /// Removes all items that were added before `expireAnythingBefore`, then adds this one. False if the set still contains it.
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
