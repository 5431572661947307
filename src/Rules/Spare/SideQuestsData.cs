/*
 * Holds the side quests as given and passes them through the minimum version filter whenever
 * InitializedSideQuests is read.
 */
using Game.Missions;
using Infrastructure.Spare;

namespace Game.Spare;

/// Quests that aren't part of the story.
public sealed class SideQuestsData
{
    readonly MinimumVersionFilteredList<SideQuestData> minimumVersionFilteredList = new();

    public IReadOnlyList<SideQuestData> sideQuests { get; init; } = [];
    public IReadOnlyList<SideQuestData> InitializedSideQuests => minimumVersionFilteredList.Filter(sideQuests);
}
