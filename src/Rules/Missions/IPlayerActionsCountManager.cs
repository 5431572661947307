namespace Game.Missions;

/// Counts deeds, in every list of quests for itself: each begins anew on its own day.
public interface IPlayerActionsCountManager
{
    int GetActionCount(MissionType questId, SideQuestType questType, string? subdivisionId = null);

    /// In all lists, but for the excluded ones, or in one.
    void UpdateActionCount(
        MissionType questId, int increment, string? subdivisionId = null,
        IReadOnlyList<SideQuestType>? excludedSideQuestTypes = null, SideQuestType? specificSideQuestType = null);

    void SetSingleCounterActionCount(MissionType questId, int count, string? subdivisionId = null, SideQuestType? specificSideQuestType = null);
    void ResetCountersWithPredicate(SideQuestType questType, Func<MissionType, string?, bool> predicate);

    void ResetCounters(SideQuestType questType, string? subdivisionId, bool resetAll) =>
        ResetCountersWithPredicate(questType, (_, subdivision) => resetAll || (subdivision ?? "") == (subdivisionId ?? ""));
}
