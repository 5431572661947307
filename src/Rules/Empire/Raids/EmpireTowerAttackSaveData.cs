/*
 * Saves the tower attack state, which State creates and keeps on first access.
 */
using MemoryPack;

namespace Game.Empire.Raids;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class EmpireTowerAttackSaveData
{
    [MemoryPackOrder(0)] public TowerAttackStateSaveData? state;

    [MemoryPackIgnore] public TowerAttackStateSaveData State => state ??= new();
}
