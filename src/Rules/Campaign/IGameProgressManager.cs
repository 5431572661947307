using Game.Battles;
using Game.DailyCalendar;
using Game.Tutorials;

namespace Game.Campaign;

/// Gives access to the player's progress. Methods without a difficulty parameter use the one selected in the campaign.
public partial interface IGameProgressManager
{
    /// Records a victory on a campaign stage and notifies listeners. `rewardedHeroIds` are the heroes that the player gets for it. The caller must save the
    /// game.
    void CompleteCampaignStage(string stageID, IReadOnlyList<int>? rewardedHeroIds, StageStars stageStars, EpisodeType episodeType,
        BattleCompletionStats? battleCompletionStats, SagaDifficulty? difficulty = null);

    ImmutableStageProgress GetOrCreateStageProgress(string stageId, SagaDifficulty? sagaDifficulty = null);
    int GetCurrentEpisodeNumber(EpisodeType type, SagaDifficulty? difficulty = null);

    /// The stage that the player must win next, or the last one if all are won.
    string? GetCurrentPartyLocationStageID(EpisodeType episodeType);

    /// The player's current episode and stage in the campaign as JSON, for the server.
    string GetGameProgressJson();

    StarsCollectionData GetStarsCollectionData(SagaDifficulty difficulty);

    /// Marks a reward for campaign stars as collected. The caller must advance to the next tier of rewards and save the game.
    void SaveStarsRewardCollected(SagaDifficulty difficulty, int rewardIndex);

    void SaveTutorialCompleted(TutorialType type);
    bool DidCompleteTutorial(TutorialType type);

    DailyCalendarState GetOrCreateDailyCalendarState(string calendarID);
    DateTime GetNextDailyCalendarUnlockTime();
    void CollectDailyCalendarTile(string calendarID, int index, long nextUnlockTimestamp);
    void ResetCalendarTileIndex(string calendarID, int daysOffset);

    /// True if the altars, where heroes are upgraded, are unlocked.
    bool AllowBarracksForPlayer();

    /// Runs the action once, as soon as the player is loaded.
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
