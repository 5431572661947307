using Game.Passes;

namespace Game.Missions;

public static class SideQuestMilestoneExtensions
{
    extension(SideQuestType type)
    {
        public bool IsMiniEventType() => SideQuestData.ALL_MINI_EVENT_TYPES.Contains(type);
        public bool IsProgressionLikeType() => type is SideQuestType.ProgressionTemplate or SideQuestType.ExploreTemplate;

        /// True for lists whose quests have several goals, one after another.
        public bool HasMilestones() => type.IsPassType() || type.IsMiniEventType();
    }

    /// True if a completed quest can already count for its next goal before its reward is claimed.
    public static bool CanAccumulateOverflowProgress(this SideQuest? quest) =>
        quest is { status: QuestStatus.Completed, nextMilestoneCountsDifferently: false } && quest.level < quest.MaxLevel && quest.type.HasMilestones();

    /// The progress beyond the completed goal that is added to the next goal. 0 if both goals share a counter, since the counter just continues.
    public static int CalculateMilestoneOverflowCarryOver(
        int currentCount, int completedMilestoneTarget, string? oldSubdivisionId, string? newSubdivisionId, bool requirementRotates) =>
        requirementRotates || Mission.AreSubdivisionIdsEqual(oldSubdivisionId, newSubdivisionId) ? 0 : Math.Max(0, currentCount - completedMilestoneTarget);
}
