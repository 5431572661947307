using Game.Missions.Templates;
using Game.Passes;
using Game.Rewards;

namespace Game.Missions;

/// Manages all quests of the player: counts his actions for them and provides their rewards.
public partial interface IPlayerSideQuestManager
{
    /// Raised when a quest was completed. The parameters are the quest, the subdivision id that distinguishes it from others of its type, and the progress
    /// that the last action has added.
    event Action<SideQuest, string?, int>? OnSideQuestComplete;

    /// Raised when a quest has made progress. The parameters are the quest, the subdivision id that distinguishes it from others of its type, the increase,
    /// the new count and the target.
    event Action<SideQuest, string?, int, int, int>? OnSideQuestProgressed;

    event Action? OnSideQuestListUpdated;
    event Action<SideQuest>? OnSideQuestClaimed;

    /// Calls the action as soon as the player is loaded, or immediately if he already is.
    void RunWhenInitialized(Action? toRun);

    // The following methods return quests. Before that, they update the quests.

    /// Fills the list with the quests of this type and returns it. For progression tracks, claimed quests are omitted.
    List<SideQuest> GetActiveSideQuests(SideQuestType type, List<SideQuest> result);
    Mission? GetMissionBySideQuest(SideQuest quest);

    /// Finds one of the player's current quests. Null if he doesn't have it. subdivisionId distinguishes quests with the same mission in passes and
    /// progression tracks, and is ignored for other lists.
    SideQuest? GetMissionWithId(MissionType missionId, SideQuestType type, string? subdivisionId);
    int GetMissionCurrentProgress(SideQuest quest);
    string? SubdivisionIdFromSideQuest(SideQuest quest);
    (string Name, string Description) GetLocalizedNameAndDescription(SideQuest quest);

    /// True if a notification may announce the quest's progress. False for quests that only require the player to log in, and for one that was just unlocked.
    bool ShouldPresentLoginNotification(SideQuest quest);

    /// The additional rewards for completing all quests of a list, or all quests of each section of a track.
    IReadOnlyList<CompleteAllMissionsConfig> GetCompleteAllMissionsConfig(SideQuestType type);
    bool HasQuestsWithMatchingReward(SideQuestType type, Predicate<PlayerReward> predicate);

    bool HasUnclaimedRewards(SideQuestType type);
    bool DidClaimAllRewards(SideQuestType type);
    bool HasQuestsMatchingStatus(SideQuestType type, QuestStatus status);
    bool AreAllQuestsMatchingStatus(SideQuestType type, QuestStatus status);

    /// True if the player has completed quests whose rewards he can claim. Without a type, checks the daily, weekly and monthly quests and the quest track
    /// called the Path.
    bool HasCompletedQuests(SideQuestType type);
    bool HasCompletedQuests();
    bool HasCompletedProgressionQuests { get; }
    bool HasCompletedDailyQuests { get; }
    bool HasCompletedWeeklyQuests { get; }
    bool HasCompletedMonthlyQuests { get; }
    bool HasCompletedSeasonalQuests { get; }
    bool HasCompletedSeasonalDailyQuests { get; }

    bool HasUncompletedDailyQuests { get; }
    bool HasUncompletedWeeklyQuests { get; }
    bool HasUncompletedMonthlyQuests { get; }
    bool HasUncompletedSeasonalQuests { get; }
    bool HasUncompletedSeasonalDailyQuests { get; }

    /// True if the reward for completing all quests of a list can be claimed.
    bool HasUnclaimedCompleteAllQuest(SideQuestType type);
    bool HasUnclaimedCompleteAllQuest();

    // The following methods change the lists of quests.

    /// Marks a completed quest as claimed, continues with its next goal and returns the rewards. The caller must give them and save the game: see
    /// MissionRewardClaimer.
    List<PlayerReward> ClaimSideQuest(SideQuest quest);

    /// Replaces the quests of lists whose period is over.
    void RefreshQuestListIfNeeded();

    /// Unlocks quests whose conditions are now met.
    void RefreshLockedQuestsState();
    void RefreshActiveSideQuestProgress();
    void RefreshSeasonalQuestsProgress();

    /// Initializes the quests of a battle pass. Each slot for a quest gets another one in each period, which is a day, a week or the whole cycle of the pass.
    void InitBattlePassMissions(
        IReadOnlyList<BattlePassMissionSlot> slots, SideQuestType type, bool shouldReset, DateTime cycleEnd, int cycleNumber, int cycleLength);

    /// Removes the quests until the pass initializes them again. Their progress stays in the save.
    void UnloadBattlePassMissions(SideQuestType type);

    /// Deletes the progress of the event's quests, since the event is repeated.
    void ResetMiniEventMissions(SideQuestType type);
    void InitMiniEventMissions(MissionConfigsDataObject config, SideQuestType type);

    /// Removes the quests of a mini event. Their progress stays in the save.
    void UnloadMiniEventMissions(SideQuestType type);
}
