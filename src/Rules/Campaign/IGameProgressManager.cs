using Game.Battles;
using Game.DailyCalendar;
using Game.Tutorials;

namespace Game.Campaign;

/// The player's progress as features ask for it. Where no difficulty is given, it is the one that the campaign shows.
public partial interface IGameProgressManager
{
    /// Records a victory and tells of it. Saving is the caller's part.
    void CompleteCampaignStage(string stageID, IReadOnlyList<int>? rewardedHeroIds, StageStars stageStars, EpisodeType episodeType,
        BattleCompletionStats? battleCompletionStats, SagaDifficulty? difficulty = null);

    ImmutableStageProgress GetOrCreateStageProgress(string stageId, SagaDifficulty? sagaDifficulty = null);
    int GetCurrentEpisodeNumber(EpisodeType type, SagaDifficulty? difficulty = null);

    /// The stage that is to be won next, or the last one when all are.
    string? GetCurrentPartyLocationStageID(EpisodeType episodeType);

    /// Where the player stands, for the server.
    string GetGameProgressJson();

    StarsCollectionData GetStarsCollectionData(SagaDifficulty difficulty);

    /// Only marks it: the next tier and saving are the caller's part.
    void SaveStarsRewardCollected(SagaDifficulty difficulty, int rewardIndex);

    void SaveTutorialCompleted(TutorialType type);
    bool DidCompleteTutorial(TutorialType type);

    DailyCalendarState GetOrCreateDailyCalendarState(string calendarID);
    DateTime GetNextDailyCalendarUnlockTime();
    void CollectDailyCalendarTile(string calendarID, int index, long nextUnlockTimestamp);
    void ResetCalendarTileIndex(string calendarID, int daysOffset);

    /// True when the altars are open, where heroes can be made stronger.
    bool AllowBarracksForPlayer();

    /// Runs the action once, as soon as there is a player.
    void RunWhenInitialized(Action action);

    string BookNotificationUnlockStageId { get; }
    string RuzOriArenaUnlockStageId { get; }
    string AscensionAltarUnlockStageId { get; }
    string RankUpAltarUnlockStageId { get; }
    string SagaDifficultyUnlockStageId { get; }
    string TrainingGroundsUnlockStageId { get; }
    string VersionBlockingEnabledStageId { get; }
    string BlitzCompletionUnlockStageId { get; }
    string SeasonUnlockStageId { get; }
    string QuestProgressNotificationsUnlockStageId { get; }
}
