/*
 * Stores a quest's progress with MemoryPack; a quest counts as complete both before and after it
 * is claimed.
 */
using MemoryPack;

namespace Game.Missions;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class QuestProgress
{
    [MemoryPackOrder(0)] public int questID;
    [MemoryPackOrder(1)] public QuestStatus status;
    [MemoryPackOrder(2)] public int currProgress;

    [MemoryPackIgnore] public bool DidComplete => status is QuestStatus.Completed or QuestStatus.Claimed;
}
