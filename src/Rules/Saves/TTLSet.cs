using MemoryPack;

namespace Game.Saves;

/// Things that are remembered for a while.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TTLSet<T> where T : notnull
{
    [MemoryPackOrder(0)] public Dictionary<T, long> entries { get => field ??= []; set; }
}
