/*
 * Holds the arena state kept with the player's data; RuzOriSaveData reads and writes lastEventId
 * here.
 */
using MemoryPack;

namespace Game.Arena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class RuzOriProgressData
{
    [MemoryPackOrder(0)] public long lastRefreshTimestamp;
    [MemoryPackOrder(1)] public long downTimeEndTimestamp;
    [MemoryPackOrder(2)] public bool isDefensePartySet;
    [MemoryPackOrder(3)] public int lastEventId;
}
