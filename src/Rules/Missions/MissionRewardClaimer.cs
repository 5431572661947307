using Game.Ads;
using Game.Analytics;
using Game.MiniEvents;
using Game.Passes;
using Game.Players;
using Game.Rewards;
using Game.Saves;

namespace Game.Missions;

/// Claims the rewards of quests, and gives and saves them in one transaction. Its methods return null if there is nothing to claim.
public sealed class MissionRewardClaimer(
    ILocalPlayerProvider players, IPlayerSideQuestManager quests, IRewardsMutator rewardsMutator, ISaveGameService saves, IAnalyticsManager analytics,
    IAdsManager ads, IPassManagerProvider passes)
{
    /// Claims the rewards of a completed quest and returns them. Null if there is nothing to claim.
    public IReadOnlyList<PlayerReward>? Claim(SideQuest quest)
    {
        if (quest.type.IsPassType()) return ClaimOf(passes.GetManager(quest.type.ToPassType()!.Value), quest);
        if (!quest.type.IsProgressionLikeType()) return Claim(quest, "QuestCompleted", () => analytics.ReportQuestComplete(quest));
        var (mission, index) = (quests.GetActiveProgressionMission(quest.type), quests.GetActiveProgressionMissionAbsoluteIndex(quest.type));
        return Claim(quest, "MissionCompleted", () => analytics.ReportProgressionMissionCompleted(mission, index));
    }

    /// Claims the rewards of a quest from the bar that shows the player's next quest. Null if the quest has no rewards to claim.
    public IReadOnlyList<PlayerReward>? ClaimFromBar(SideQuest quest)
    {
        var index = quests.GetActiveProgressionMissionAbsoluteIndex(quest.type);
        return Claim(quest, "TopHudMissionComplete", () => analytics.ReportExploreMissionCompleted(index));
    }

    /// Claims the reward for completing all quests of a list. For the quests of a mini event, pass the event, too. Null if there is nothing to claim. Weekly
    /// and monthly lists are then replaced by new ones. The reward of the daily list can be doubled by an advertisement.
    public (IReadOnlyList<PlayerReward> Rewards, bool IsDoubled)? ClaimAll(SideQuestType type, IMiniEventViewModel? miniEvent = null)
    {
        using var transaction = saves.BeginTransaction();
        if (players.LocalPlayer is not { } player || !quests.HasUnclaimedCompleteAllQuest(type)
            || miniEvent is { WasFinalized: true } or { DidClaimCompleteAllMissions: true }) return null;
        var prize = miniEvent is null ? quests.GetCompleteAllMissionsConfig(type).FirstOrDefault() : miniEvent.CompleteAllMissionsConfig;
        if (prize is null) return null;

        player.data.GetSideQuestPeriodicData(type).IsCompleteAllQuestsClaimed = true;
        var rewards = rewardsMutator.MutateRewards(prize.Rewards, allowArtifactsToExceedLimit: true);
        player.CollectRewards(rewards, new("QuestCompleted", details: $"{type}"));
        analytics.ReportQuestCompleteAll(type);
        var isDaily = type == SideQuestType.DailyTemplate;
        if (isDaily) quests.PlayerCompletedAllDailyQuests();
        var isDoubled = isDaily && ads.TrySkipRewardedAd(AdPlacements.PLACEMENT_DOUBLE_DAILY_QUEST);
        if (isDoubled) player.CollectRewards([.. rewards.Select(reward => reward.CopyWithNewArtifact())], new("QuestCompleted", details: $"{type}"));
        quests.RefreshQuestListIfNeeded();
        if (miniEvent is not null)
        {
            analytics.ReportMiniEventMissionCompleted(miniEvent.AnalyticsName, mission: null);
            miniEvent.DidClaimCompleteAllMissions = true;
        }
        return (rewards, isDoubled);
    }

    /// Claims the reward for a completed section of a quest track, which is a series of quests that are unlocked one after another. Null if there is nothing
    /// to claim.
    public IReadOnlyList<PlayerReward>? ClaimSection(int sectionIndex, SideQuestType type)
    {
        using var transaction = saves.BeginTransaction();
        if (quests.GetProgressionModelAt(sectionIndex, type) is not { didFinishAllQuestsInSection: true, isCollected: false, reward: { } reward }) return null;
        var grantedReward = reward.CopyWithNewArtifact();
        analytics.ReportCollectProgressMissionsMilestone(quests.CollectProgressionReward(sectionIndex, grantedReward, type));
        return [grantedReward];
    }

    /// Starts the next chapter of the Path, a long track of quests. False if rewards of the current chapter aren't claimed yet.
    public bool TryBeginNextChapter(SideQuestType type)
    {
        using var transaction = saves.BeginTransaction();
        if (!quests.CanAdvanceToNextProgressionBatch(type)) return false;
        analytics.ReportAdvancedToNextProgressionBatch(quests.SwitchToNextProgressionBatch(type));
        return true;
    }

    IReadOnlyList<PlayerReward>? ClaimOf(IBattlePassManager pass, SideQuest quest)
    {
        if (quest.status != QuestStatus.Completed || !pass.MayClaim(quest)) return null;
        pass.HandleMissionBeingClaimed(quest);
        return Claim(quest, "QuestCompleted", static () => { });
    }

    IReadOnlyList<PlayerReward>? Claim(SideQuest quest, string source, Action report)
    {
        using var transaction = saves.BeginTransaction();
        if (players.LocalPlayer is not { } player || quest.status != QuestStatus.Completed) return null;
        var rewards = rewardsMutator.MutateRewards(quests.ClaimSideQuest(quest), allowArtifactsToExceedLimit: true);
        player.CollectRewards(rewards, new(source));
        report();
        return rewards;
    }
}
