/*
 * Brings a test player's quest records to the state of a given pace: the side quests are emptied,
 * then two quest tracks are moved forward, one by the day and one by the castle level. Grow counts
 * the finished sections, and Finish writes them into a track and makes the section after them the
 * active one.
 */
using Game.Missions;
using Game.Missions.Templates;
using Tests.Players;

namespace Tests.Missions;

/// Completes the sections of the Path that regular players complete by that day, and the errands that fit the castle's level. The next section has just begun.
sealed class GrownQuests : IGrownShare
{
    static readonly int[] lastDays = [1, 3, 7, 14, 22, 32, 48, 66, 90, 115, 145, 180], lastCastles = [2, 2, 3, 5, 7, 9, 11, 12];

    public void Grow(Household home, Pace pace)
    {
        foreach (var type in SideQuestData.ALL_QUESTS_TYPES)       // the current quests are those of a new player
        {
            home.Player.data.GetSideQuestPeriodicData(type).Quests.Clear();
            home.Player.data.GetSideQuestPeriodicData(type).QuestsProgress.Clear();
        }
        var tables = RealContent.Tables.MissionConfigsContainer;
        // Day 8 has passed 1, 3 and 7, which makes three finished sections.
        var finished = lastDays.Count(day => day < pace.Day);
        // A batch finished exactly hands over to the next one with 0 left. SkipLast keeps the
        // index from moving past the last batch.
        foreach (var batch in tables.progressMissionBatches.SkipLast(1))
        {
            if (finished < batch.Sections.Count) break;
            finished -= batch.Sections.Count;
            home.Player.data.progressionData.activeBatchIndex++;
        }
        Finish(home.Player.data.progressionData, tables.GetProgressionBatchSections(SideQuestType.ProgressionTemplate, home.Player.data.progressionData.activeBatchIndex), finished);
        // Castle level 2 already gives two sections, since 2 stands twice.
        Finish(home.Player.data.exploreProgressionData, tables.exploreMissionSections, lastCastles.Count(castle => castle <= pace.Castle));
    }

    static void Finish(PlayerProgressionQuestsData track, IReadOnlyList<MissionConfigsDataObject> sections, int count)
    {
        track.sectionToQuestProgress =
            [.. sections.Take(count).Select(section => section.Missions.Select(step => new SideQuestProgress { sideQuestId = step.missionType, status = QuestStatus.Claimed }).ToList())];
        track.sectionRewardCollectionState = [.. Enumerable.Repeat(true, count)];
        (track.activeSectionIndex, track.activeQuestIndex, track.activeQuestSubdivisionId) = (count, 0, null);
    }
}
