/*
 * Claims a quest's rewards and decides how the quest goes on. ClaimSideQuest restarts a Lifetime
 * quest at the next level, has AdvanceMilestone move a quest with milestones left to its next
 * goal, and closes others, which opens the next quest on a progression track. The list is
 * refreshed and sorted before listeners hear of the claim.
 */
using Game.Rewards;
using Infrastructure.Logging;

namespace Game.Missions;

public sealed partial class PlayerSideQuestManager
{
    public List<PlayerReward> ClaimSideQuest(SideQuest quest)
    {
        if (quest.status == QuestStatus.Claimed) return [];
        // Copied before the quest moves on, so the caller gets the rewards of the goal just
        // claimed.
        List<PlayerReward> rewards = [.. quest.rewards];
        if (quest.type == SideQuestType.Lifetime) (quest.level, quest.status) = (quest.level + 1, QuestStatus.NotStarted);
        else if (quest.type.HasMilestones() && quest.level < quest.MaxLevel) AdvanceMilestone(quest);
        else
        {
            quest.status = QuestStatus.Claimed;
            if (quest.type.IsProgressionLikeType()) OpenNextQuest(quest.type);
        }
        RefreshQuestListIfNeeded();
        SortQuests();
        SafeInvoker.Run(() => OnSideQuestClaimed?.Invoke(quest));
        return rewards;
    }

    /// Continues a quest with its next goal. It has its own counter, which starts with what exceeds the previous goal.
    void AdvanceMilestone(SideQuest quest)
    {
        // Read before AdvanceGoal, because the surplus is worked out from the old goal's values.
        var (mission, done, target, oldId) = (GetMissionBySideQuest(quest), GetMissionCurrentProgress(quest), quest.targetValue, quest.subdivisionId);
        recentQuestsActivityLogger.LogActivity($"Updating battle pass mission {quest.questID}-{oldId} milestone from {quest.level} to {quest.level + 1}");
        quest.currProgress = 0;
        quest.AdvanceGoal();
        if (mission is null) return;

        var rotates = mission.RequirementRotatesBetweenMilestones;
        SetMissionCurrentGoalIndexAndRotationOffset(quest.data, quest.progress, mission);
        // A query mission is updated from the state of the game, so no surplus is carried over.
        if (mission is IQueryMission)
        {
            UpdateQueryMission(quest);
            return;
        }
        var surplus = SideQuestMilestoneExtensions.CalculateMilestoneOverflowCarryOver(done, target, oldId, quest.subdivisionId, rotates);
        if (surplus > 0)
        {
            playerActionsCountManager.UpdateActionCount(quest.questID, surplus, quest.subdivisionId, specificSideQuestType: quest.type);
            recentQuestsActivityLogger.LogActivity(
                $"Carried over overflow {surplus} (count {done} - target {target}) from {quest.questID}-{oldId} to {quest.questID}-{quest.subdivisionId}");
        }
        RefreshSideQuest(quest, 0, null, shouldNotifyProgress: true, milestoneJustAdvanced: true);
    }
}
