using Game.Arena;
using MemoryPack;

namespace Game.Inbox;

/// A player's result in an arena or tournament, as part of the inbox message about it.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial struct MessageScoreData
{
    [MemoryPackOrder(0)] public string? userId;
    [MemoryPackOrder(1)] public long score;
    [MemoryPackOrder(2)] public int rank;
    [MemoryPackOrder(3)] public TierType tier;
    [MemoryPackOrder(4)] public int eventId;
}
