using Game.Arena;
using MemoryPack;

namespace Game.Empire.Raids;

/// The saved state of the raids on the player's towers. A pending raid waits for its time window; an active one can be fought until the window ends.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TowerAttackStateSaveData
{
    [MemoryPackOrder(0)] public string? activeStructureId;
    [MemoryPackOrder(1)] public string? pendingStructureId;
    [MemoryPackOrder(2)] public long nextAttackTimestamp;
    [MemoryPackOrder(3)] public bool didFinalizeAttack;
    [MemoryPackOrder(4)] public int pendingAttackNumber;
    [MemoryPackOrder(5)] public int pendingAttackWindowMinutes;
    [MemoryPackOrder(6)] public int pendingAttackEnemyPower;
    [MemoryPackOrder(7)] public int activeAttackNumber;
    [MemoryPackOrder(8)] public int activeAttackEnemyPower;
    [MemoryPackOrder(9)] public long activeAttackEndTimestamp;
    [MemoryPackOrder(10)] public List<RuzOriCharacterSDO>? activeEnemyParty;
    [MemoryPackOrder(11)] public long lastScheduledAttackTimestamp;
    [MemoryPackOrder(12)] public int lastScheduledCooldownMinutes;
    [MemoryPackOrder(13)] public int lastAttackNumber;
    [MemoryPackOrder(14)] public int activeTowerLevelRequirement;
    [MemoryPackOrder(15)] public bool didLoseLastAttack;
}
