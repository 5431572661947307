using MemoryPack;

namespace Game.Passes;

/// The mission that is currently assigned to a quest slot of a pass.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class BattlePassMissionSlotConfig
{
    public const int UNSET_ROTATION_OFFSET = -1;

    [MemoryPackOrder(0)] public int missionIndex;
    [MemoryPackOrder(1)] public int rotationOffset = UNSET_ROTATION_OFFSET;
}
