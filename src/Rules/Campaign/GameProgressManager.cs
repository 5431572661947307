/*
 * Records what the player achieves in the campaign, in tutorials and in the daily calendar, and
 * answers questions about it. The progress itself lives in the saga manager and the player's data;
 * this class picks the difficulty, falling back to the one shown in the campaign, and passes
 * results on to signals, missions and analytics. Stage ids that unlock features come straight from
 * the milestones in the content. Only a completed tutorial is saved at once; other changes wait
 * for the caller to save.
 */
using System.Text.Json;
using Game.Analytics;
using Game.Battles;
using Game.Campaign.Episodes;
using Game.DailyCalendar;
using Game.Missions;
using Game.Players;
using Game.Saves;
using Game.StaticData;
using Game.Tutorials;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.Campaign;

public sealed partial class GameProgressManager(
    ISagaProgressManager saga, ISagaDifficultyHolder shown, IEpisodeMapLookupService stages, ILocalPlayerProvider players, ISaveGameService saves,
    IProjectContextSignalBus signals, IPlayerSideQuestManager missions, IAnalyticsManager analytics, IGameStaticDataContainer content, ITimeProvider clock)
    : IGameProgressManager
{
    /// <summary>
    /// The parameter names become the property names in the JSON of GetGameProgressJson, so
    /// renaming one changes what is sent.
    /// </summary>
    public sealed record GameProgressRecord(EpisodeType type, int episode, int stage);

    public string BookNotificationUnlockStageId => content.Milestones.BookNotificationUnlockStage;
    public string RuzOriArenaUnlockStageId => content.Milestones.RuzOriArenaUnlockStage;
    public string AscensionAltarUnlockStageId => content.Milestones.AscensionAltarUnlockStage;
    public string RankUpAltarUnlockStageId => content.Milestones.RankUpAltarUnlockStage;
    public string SagaDifficultyUnlockStageId => content.Milestones.SagaDifficultyUnlockStage;
    public string TrainingGroundsUnlockStageId => content.Milestones.TrainingGroundsUnlockStage;
    public string VersionBlockingEnabledStageId => content.Milestones.VersionBlockingEnabledStage;
    public string BlitzCompletionUnlockStageId => content.Milestones.BlitzCompletionUnlockStage;
    public string SeasonUnlockStageId => content.Milestones.SeasonUnlockStage;
    public string QuestProgressNotificationsUnlockStageId => content.Milestones.QuestProgressNotificationsUnlockStageId;

    public void RunWhenInitialized(Action action) => players.RunWhenLocalPlayerReady(_ => action());

    /// <summary>
    /// Asks about Normal whatever difficulty is selected, so switching to a harder one doesn't lock
    /// the altars again.
    /// </summary>
    public bool AllowBarracksForPlayer() => players.LocalPlayer != null && saga.DidCompleteStage(content.Milestones.MinStageForTraining, SagaDifficulty.Normal);

    public void CompleteCampaignStage(string stageID, IReadOnlyList<int>? rewardedHeroIds, StageStars stageStars, EpisodeType episodeType,
        BattleCompletionStats? battleCompletionStats, SagaDifficulty? difficulty = null)
    {
        // Fixed once here, so that progress, stars, signal and missions all speak of the same
        // difficulty.
        var wonOn = difficulty ?? shown.Difficulty;
        var progress = saga.HandleStageCompletion(episodeType, stageID, wonOn, stageStars,
            rewardedHeroIds, GetStarsCollectionData(wonOn), battleCompletionStats);
        // The count is read after this victory was recorded, so 1 means that it was the first. The
        // signal and the missions also come after the recording, so that they find the new
        // progress.
        var isFirstTime = progress.CompletionCount == 1;
        SafeInvoker.Run(() => signals.TryFire(new CampaignStageCompletedSignal(stageID, wonOn, isFirstTime, stageStars)));
        missions.PlayerCompletedStage(wonOn, stageID);
        missions.NotifyQueryMissions();
        // Only a first victory can move the player on to another stage; a repeated one leaves
        // nothing new to report.
        if (isFirstTime) ReportCurrentStage();
    }

    public ImmutableStageProgress GetOrCreateStageProgress(string stageId, SagaDifficulty? sagaDifficulty = null) =>
        saga.GetOrCreateStageProgress(stageId, sagaDifficulty ?? shown.Difficulty);

    public int GetCurrentEpisodeNumber(EpisodeType type, SagaDifficulty? difficulty = null)
        => saga.GetCurrentEpisodeNumber(type, difficulty ?? shown.Difficulty);

    public string? GetCurrentPartyLocationStageID(EpisodeType episodeType) => PartyLocation(episodeType)?.stageId;

    /// <summary>
    /// One record for each episode type. Where no stage is found, as with episode 0 on a locked
    /// difficulty, the stage is -1.
    /// </summary>
    public string GetGameProgressJson() => JsonSerializer.Serialize(
        Enum.GetValues<EpisodeType>().Select(type => new GameProgressRecord(type, GetCurrentEpisodeNumber(type), PartyLocation(type)?.stageNumber ?? -1)));

    /// <summary>
    /// Needs a loaded player and throws without one, which also holds for CompleteCampaignStage.
    /// </summary>
    public StarsCollectionData GetStarsCollectionData(SagaDifficulty difficulty) => players.LocalPlayer!.data.GetStarsCollectionData(difficulty);

    /// <summary>
    /// Index 4 is the fifth mark, so marks for 5 rewards are requested before it is set.
    /// </summary>
    public void SaveStarsRewardCollected(SagaDifficulty difficulty, int rewardIndex)
        => GetStarsCollectionData(difficulty).MarksFor(rewardIndex + 1)[rewardIndex] = true;

    public void SaveTutorialCompleted(TutorialType type)
    {
        // Keeps the list free of duplicates and avoids a needless save.
        if (DidCompleteTutorial(type)) return;
        saga.TutorialSagaProgressData.completedTutorialsId.Add(type);
        saves.Save();
    }

    public bool DidCompleteTutorial(TutorialType type) => saga.TutorialSagaProgressData.completedTutorialsId.Contains(type);

    public DailyCalendarState GetOrCreateDailyCalendarState(string calendarID)
    {
        var all = saga.CalendarSagaProgressData.DailyCalendarStates;
        var state = all.Find(state => state.CalendarID == calendarID);
        // The new state joins the saved list at once, so later changes to the returned object are
        // part of the progress.
        if (state == null) all.Add(state = new() { CalendarID = calendarID });
        return state;
    }

    /// The time of the next daily gift. If the saved time is later than the end of tomorrow because the clock was wrong, midnight is used instead. The saved
    /// time isn't changed, so that no gift is given twice after the clock is corrected.
    public DateTime GetNextDailyCalendarUnlockTime()
    {
        if (players.LocalPlayer == null) return clock.Now;
        var (calendars, tomorrow) = (saga.CalendarSagaProgressData, clock.Today.AddDays(1));
        var unlocksAt = calendars.dailyCalendarNextUnlockTimestamp.localTimeFromTimestamp();
        // On a Monday, tomorrow is the midnight that begins Tuesday, and saved times up to the
        // midnight that ends Tuesday are accepted.
        if (unlocksAt <= tomorrow.AddDays(1)) return unlocksAt;
        // 0 means that no substitute is set. One that is already due or due by tomorrow is kept:
        // set on Monday for Tuesday's midnight, it still holds on Tuesday. Moving it each day
        // would put the gift off forever.
        if (calendars.dailyCalendarLongestWait is var longest && (longest == 0 || longest.localTimeFromTimestamp() > tomorrow))
            calendars.dailyCalendarLongestWait = tomorrow.toRoundedTimestamp();
        return calendars.dailyCalendarLongestWait.localTimeFromTimestamp();
    }

    public void CollectDailyCalendarTile(string calendarID, int index, long nextUnlockTimestamp)
    {
        GetOrCreateDailyCalendarState(calendarID).LastCollectedIndex = index;
        saga.CalendarSagaProgressData.dailyCalendarNextUnlockTimestamp = nextUnlockTimestamp;
        // Ends the substitute wait, so that the next one starts from the day on which it is
        // needed.
        saga.CalendarSagaProgressData.dailyCalendarLongestWait = 0;
    }

    public void ResetCalendarTileIndex(string calendarID, int daysOffset)
    {
        var state = GetOrCreateDailyCalendarState(calendarID);
        // -1 stands before the first tile, whose index is 0. The offset below adds up over resets:
        // 7 and then 7 again gives 14.
        state.LastCollectedIndex = -1;
        state.DaysOffset += daysOffset;
    }

    /// <summary>
    /// Null while no episode is unlocked. Once the current episode has no stage left to win, its
    /// last stage is used.
    /// </summary>
    StageDescriptor? PartyLocation(EpisodeType type) => GetCurrentEpisodeNumber(type) is > 0 and var episode
        ? saga.GetCurrentMainStageForEpisode(type, episode, shown.Difficulty) ?? stages.GetLastStageInEpisode(type, episode)
        : null;

    void ReportCurrentStage()
    {
        // Looks at the hardest unlocked difficulty, not the one just won on, so a first victory on
        // an easier one doesn't set the reported stage back.
        var hardest = saga.GetMaxUnlockedDifficulty();
        if (saga.GetCurrentMainStageForEpisode(EpisodeType.Story, saga.GetCurrentEpisodeNumber(EpisodeType.Story, hardest), hardest) is { } next)
            analytics.RefreshEpisodeProperties(next, hardest);
    }
}
