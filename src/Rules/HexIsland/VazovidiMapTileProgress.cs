/*
 * Stores one tile's progress on one difficulty, with order numbers that tie the fields to existing
 * saves.
 */
using Game.Battles;
using MemoryPack;

namespace Game.HexIsland;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class VazovidiMapTileProgress
{
    [MemoryPackOrder(0)] public bool isCompleted;
    [MemoryPackOrder(1)] public bool isStartTile;
    [MemoryPackOrder(2)] public BattleCompletionStats topCompletionStats;
    [MemoryPackOrder(3)] public int attempts;
}
