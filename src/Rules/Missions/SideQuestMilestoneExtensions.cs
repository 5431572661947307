using Game.Passes;

namespace Game.Missions;

public static class SideQuestMilestoneExtensions
{
    extension(SideQuestType type)
    {
        public bool IsMiniEventType() => SideQuestData.ALL_MINI_EVENT_TYPES.Contains(type);
        public bool IsProgressionLikeType() => type is SideQuestType.ProgressionTemplate or SideQuestType.ExploreTemplate;

        /// Its quests have several goals, one after the other.
        public bool HasMilestones() => type.IsPassType() || type.IsMiniEventType();
    }

    /// A finished quest may go on counting for its next goal before its reward is taken.
    public static bool CanAccumulateOverflowProgress(this SideQuest? quest) =>
        quest is { status: QuestStatus.Completed, nextMilestoneCountsDifferently: false } && quest.level < quest.MaxLevel && quest.type.HasMilestones();

    /// What was done beyond the finished goal. Where both goals share a counter, it goes on by itself.
    public static int CalculateMilestoneOverflowCarryOver(
        int currentCount, int completedMilestoneTarget, string? oldSubdivisionId, string? newSubdivisionId, bool requirementRotates) =>
        requirementRotates || Mission.AreSubdivisionIdsEqual(oldSubdivisionId, newSubdivisionId) ? 0 : Math.Max(0, currentCount - completedMilestoneTarget);
}
