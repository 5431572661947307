using Game.Missions.Templates;
using Game.Passes;
using Game.Rewards;

namespace Game.Missions;

/// All quests of the player. It hears what happened, counts it for them, and gives out what they bring.
public partial interface IPlayerSideQuestManager
{
    /// The quest, the subdivision of the report, and by how much it rose.
    event Action<SideQuest, string?, int>? OnSideQuestComplete;

    /// The same, with the count and its target.
    event Action<SideQuest, string?, int, int, int>? OnSideQuestProgressed;

    event Action? OnSideQuestListUpdated;
    event Action<SideQuest>? OnSideQuestClaimed;

    /// At once, if there is a player already.
    void RunWhenInitialized(Action? toRun);

    // Reading. Each look brings the quests up to date.

    /// Into the given list. Tracks leave out what is claimed.
    List<SideQuest> GetActiveSideQuests(SideQuestType type, List<SideQuest> result);
    Mission? GetMissionBySideQuest(SideQuest quest);

    /// The subdivision counts only for passes and tracks.
    SideQuest? GetMissionWithId(MissionType missionId, SideQuestType type, string? subdivisionId);
    int GetMissionCurrentProgress(SideQuest quest);
    string? SubdivisionIdFromSideQuest(SideQuest quest);
    (string Name, string Description) GetLocalizedNameAndDescription(SideQuest quest);

    /// False for a quest that only asks the player to come: no toast tells that it is done.
    bool ShouldPresentLoginNotification(SideQuest quest);

    /// What all quests of a list bring together, or all of each section of a track.
    IReadOnlyList<CompleteAllMissionsConfig> GetCompleteAllMissionsConfig(SideQuestType type);
    bool HasQuestsWithMatchingReward(SideQuestType type, Predicate<PlayerReward> predicate);

    bool HasUnclaimedRewards(SideQuestType type);
    bool DidClaimAllRewards(SideQuestType type);
    bool HasQuestsMatchingStatus(SideQuestType type, QuestStatus status);
    bool AreAllQuestsMatchingStatus(SideQuestType type, QuestStatus status);

    /// Done, and not yet claimed. Without a type: on the daily, weekly and monthly list, and on the Path.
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

    /// The great prize for all quests of a list waits.
    bool HasUnclaimedCompleteAllQuest(SideQuestType type);
    bool HasUnclaimedCompleteAllQuest();

    // Lists

    /// The rewards of a finished quest, which moves on. Giving and saving is the caller's part: see MissionRewardClaimer.
    List<PlayerReward> ClaimSideQuest(SideQuest quest);

    /// New quests for the lists whose time is over.
    void RefreshQuestListIfNeeded();

    /// Opens the quests that have become possible.
    void RefreshLockedQuestsState();
    void RefreshActiveSideQuestProgress();
    void RefreshSeasonalQuestsProgress();

    /// A slot's quest changes with the periods of the pass.
    void InitBattlePassMissions(
        IReadOnlyList<BattlePassMissionSlot> slots, SideQuestType type, bool shouldReset, DateTime cycleEnd, int cycleNumber, int cycleLength);

    /// Takes the quests away until the pass brings them again. The save keeps how far they were.
    void UnloadBattlePassMissions(SideQuestType type);

    /// Clears the progress of the event's quests, since the event comes again.
    void ResetMiniEventMissions(SideQuestType type);
    void InitMiniEventMissions(MissionConfigsDataObject config, SideQuestType type);

    /// Takes the quests away. The save keeps how far they were.
    void UnloadMiniEventMissions(SideQuestType type);
}
