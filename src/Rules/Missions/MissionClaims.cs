using Game.Analytics;
using Game.Players;
using Game.Rewards;
using Game.Saves;

namespace Game.Missions;

/// Takes what quests bring: resolved, given and saved in one transaction. Null where there is nothing to take, or nothing more.
public sealed class MissionClaims(
    ILocalPlayerProvider players, IPlayerSideQuestManager quests, IRewardsMutator rewardsMutator, ISaveGameService saves, IAnalyticsManager analytics)
{
    /// From a list.
    public IReadOnlyList<PlayerReward>? Claim(SideQuest quest)
    {
        if (!quest.type.IsProgressionLikeType()) return Claim(quest, "QuestCompleted", () => analytics.ReportQuestComplete(quest));
        var (mission, index) = (quests.GetActiveProgressionMission(quest.type), quests.GetActiveProgressionMissionAbsoluteIndex(quest.type));
        return Claim(quest, "MissionCompleted", () => analytics.ReportProgressionMissionCompleted(mission, index));
    }

    /// From the bar that shows the next errand.
    public IReadOnlyList<PlayerReward>? ClaimFromBar(SideQuest quest)
    {
        var index = quests.GetActiveProgressionMissionAbsoluteIndex(quest.type);
        return Claim(quest, "TopHudMissionComplete", () => analytics.ReportExploreMissionCompleted(index));
    }

    /// The chest of a list whose quests are all claimed. A weekly and a monthly list begin anew with it.
    public IReadOnlyList<PlayerReward>? ClaimAll(SideQuestType type)
    {
        using var saved = saves.BeginTransaction();
        if (players.LocalPlayer is not { } player || !quests.HasUnclaimedCompleteAllQuest(type)) return null;
        if (quests.GetCompleteAllMissionsConfig(type) is not [var chest, ..]) return null;

        player.data.GetSideQuestPeriodicData(type).IsCompleteAllQuestsClaimed = true;
        var rewards = rewardsMutator.MutateRewards(chest.Rewards, allowArtifactsToExceedLimit: true);
        player.CollectRewards(rewards, new("QuestCompleted", details: $"{type}"));
        if (type == SideQuestType.DailyTemplate) quests.PlayerCompletedAllDailyQuests();
        quests.RefreshQuestListIfNeeded();
        analytics.ReportQuestCompleteAll(type);
        return rewards;
    }

    /// The reward at the end of a finished section.
    public IReadOnlyList<PlayerReward>? ClaimSection(int sectionIndex, SideQuestType type)
    {
        using var saved = saves.BeginTransaction();
        if (quests.GetProgressionModelAt(sectionIndex, type) is not { didFinishAllQuestsInSection: true, isCollected: false, reward: { } reward }) return null;
        analytics.ReportCollectProgressMissionsMilestone(quests.CollectProgressionReward(sectionIndex, reward, type));
        return [reward];
    }

    /// False as long as something of the old chapter isn't taken.
    public bool TryBeginNextChapter(SideQuestType type)
    {
        using var saved = saves.BeginTransaction();
        if (!quests.CanAdvanceToNextProgressionBatch(type)) return false;
        analytics.ReportAdvancedToNextProgressionBatch(quests.SwitchToNextProgressionBatch(type));
        return true;
    }

    IReadOnlyList<PlayerReward>? Claim(SideQuest quest, string source, Action report)
    {
        using var saved = saves.BeginTransaction();
        if (players.LocalPlayer is not { } player || quest.status != QuestStatus.Completed) return null;
        var rewards = rewardsMutator.MutateRewards(quests.ClaimSideQuest(quest), allowArtifactsToExceedLimit: true);
        player.CollectRewards(rewards, new(source));
        report();
        return rewards;
    }
}
