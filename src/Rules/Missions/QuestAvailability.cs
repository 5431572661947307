/*
 * Holds the data that QuestAvailabilityFilter evaluates: targetCount chooses the check, and the
 * other fields supply its operands. MemoryPack identifies the fields by their order numbers, so a
 * number must stay with its field, and a new field needs a new one.
 */
using Game.Campaign;
using Game.Rewards;
using MemoryPack;

namespace Game.Missions;

/// The conditions for offering a quest.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class QuestAvailability
{
    [MemoryPackOrder(0)] public bool isMetadataOnly;
    [MemoryPackOrder(1)] public DailyAvailability dailyAvailability;
    [MemoryPackOrder(2)] public bool isConditional;
    [MemoryPackOrder(3)] public ConditionTargetCount targetCount;
    [MemoryPackOrder(4)] public Comparator comparator;
    [MemoryPackOrder(5)] public int desiredCount;
    [MemoryPackOrder(6)] public UnlockItemType unlockItemType;
    [MemoryPackOrder(7)] public string? stageToCompleteId;
    [MemoryPackOrder(8)] public bool shouldAlwaysShow;
    [MemoryPackOrder(9)] public IntRange? levelsRange;
}
