namespace Game.Missions;

/// Counts the player's actions, separately for each list of quests, since the lists are reset at different times.
public interface IPlayerActionsCountManager
{
    int GetActionCount(MissionType questId, SideQuestType questType, string? subdivisionId = null);

    /// Increases the counter of an action: only in the list of quests specificSideQuestType, or if that is null, in all lists except for the excluded ones.
    void UpdateActionCount(
        MissionType questId, int increment, string? subdivisionId = null,
        IReadOnlyList<SideQuestType>? excludedSideQuestTypes = null, SideQuestType? specificSideQuestType = null);

    void SetSingleCounterActionCount(MissionType questId, int count, string? subdivisionId = null, SideQuestType? specificSideQuestType = null);
    void ResetCountersWithPredicate(SideQuestType questType, Func<MissionType, string?, bool> predicate);

    void ResetCounters(SideQuestType questType, string? subdivisionId, bool resetAll) =>
        ResetCountersWithPredicate(questType, (_, subdivision) => resetAll || (subdivision ?? "") == (subdivisionId ?? ""));
}
