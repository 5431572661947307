/*
 * Holds a building's id, level and construction; a new record starts at level 0 with no
 * construction.
 */
using MemoryPack;

namespace Game.Empire;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class EmpireStructureSaveDataBase
{
    [MemoryPackOrder(0)] public string? structureId;
    [MemoryPackOrder(1)] public int level;
    [MemoryPackOrder(2)] public EmpireConstructionSaveData? construction;
}
