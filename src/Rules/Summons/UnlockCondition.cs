/*
 * Describes what opens a summon, serialized by MemoryPack under the order numbers, which must
 * therefore keep their meaning.
 */
using Game.Campaign;
using MemoryPack;

namespace Game.Summons;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class UnlockCondition
{
    [MemoryPackOrder(0)] public UnlockConditionType unlockConditionType;
    [MemoryPackOrder(1)] public string? unlockingStageId;
    [MemoryPackOrder(2)] public UnlockItemType unlockableFeature;
}
