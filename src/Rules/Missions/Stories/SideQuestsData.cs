/*
 * Holds the side quests set at initialisation and passes them through a version filter on each
 * read of InitializedSideQuests.
 */
using Infrastructure.Versions;

namespace Game.Missions.Stories;

/// Those beside the story.
public sealed class SideQuestsData
{
    readonly MinimumVersionFilteredList<SideQuestData> minimumVersionFilteredList = new();

    public IReadOnlyList<SideQuestData> sideQuests { get; init; } = [];
    public IReadOnlyList<SideQuestData> InitializedSideQuests => minimumVersionFilteredList.Filter(sideQuests);
}
