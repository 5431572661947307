/*
 * Pairs a structure type with a level; MemoryPack identifies both by order number.
 */
using MemoryPack;

namespace Game.Empire;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class KingdomStructureUpgradeLevelData
{
    [MemoryPackOrder(0)] public KingdomStructureType kingdomStructureType;
    [MemoryPackOrder(1)] public int level;
}
