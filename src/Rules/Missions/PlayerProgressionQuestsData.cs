/*
 * Stores the active batch, section and quest of a track. MemoryPack ties saved values to the order
 * numbers, so a member must keep its number.
 */
using MemoryPack;

namespace Game.Missions;

/// The player's progress on a track of quests, by section.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerProgressionQuestsData
{
    [MemoryPackOrder(0)] public List<List<SideQuestProgress>> sectionToQuestProgress { get => field ??= []; set; }
    [MemoryPackOrder(1)] public int activeQuestIndex;
    [MemoryPackOrder(2)] public int activeSectionIndex;
    [MemoryPackOrder(3)] public List<bool> sectionRewardCollectionState { get => field ??= []; set; }
    [MemoryPackOrder(4)] public string? activeQuestSubdivisionId;
    [MemoryPackOrder(5)] public int activeBatchIndex;
}
