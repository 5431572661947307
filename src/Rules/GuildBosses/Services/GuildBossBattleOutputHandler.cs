using Game.Analytics;
using Game.Battles;
using Game.Battles.Results;
using Game.Cloud;
using Game.Completion;
using Game.Heroes.Book;
using Game.Identity;
using Game.Missions;
using Game.Notifications;
using Game.Players;
using Game.Saves;
using Game.Stages;
using Infrastructure.Clocks;
using Infrastructure.Diagnostics;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.Wording.GameConsts.GuildBoss;
using static Game.Wording.GameConsts.RuzOri;

namespace Game.GuildBosses.Services;

/// Tells the player that a report goes out, and that it didn't arrive.
public interface IGuildBossReportShow
{
    IDisposable ShowReporting();
    void TellNotSent();
}

/// Brings what was dealt to the guild. It is kept in the save until the server has counted it.
public sealed class GuildBossBattleOutputHandler(
    ISaveGameService saves, IBattleCompletedHandler battles, IGuildBossBackendServices backend, ITimeProvider clock, IGuildBossDataManager bosses, ILocalPlayerProvider players,
    ICompletionScreenPayloadCreator payloads, IProjectContextSignalBus signals, IBattleStageAnalyticsManager stageAnalytics, IAnalyticsManager analytics,
    IDeviceNotificationsHelper reminders, ILocalArenaPlayerProvider online, IGuildBossCrashRecoveryService recovery, GuildBossesDataObject content, GuildBossChests chests,
    IPlayerSideQuestManager missions, IBookOfHeroesKnownDataHelper book, IInternetConnectionManager connection, IGuildBossReportShow? show = null)
    : IBattleEvent, IInitializable, IDisposable
{
    const double REPORT_LOADING_TIMEOUT_SECONDS = 60, RETRY_TIMEOUT_SECONDS = 30;

    readonly Listening listening = new();
    readonly HashSet<string> recoveryNonces = [];
    bool isRetryReportsInProgress;

    public event Action? OnBattleReported;

    public int Priority => 2;

    PlayerData Data => players.LocalPlayer!.data;

    public void Initialize()
    {
        battles.SubscribeBattleEvent(this);
        if (players.LocalPlayer == null) return;
        listening.To<LanguageChangedSignal>(signals, _ => RemindAgain());
        listening.To(() => connection.OnInternetConnectionChanged += ReportAgain, () => connection.OnInternetConnectionChanged -= ReportAgain);
        PerformReportRetries().Forget();
        TryRecoverCrashedBattle().Forget();
        RemindAgain();                                            // the save may come from another device
    }

    public void Dispose()
    {
        listening.Dispose();
        battles.UnsubscribeBattleEvent(this);
    }

    /// After a long silence nobody tries any more, and the server hears of a day that is over only for a while.
    void ReportAgain()
    {
        if (connection.IsConnectedToInternet) PerformReportRetries().Forget();
    }

    /// Defeat or not, the damage counts. A battle that broke is left to the recovery.
    public void HandleBattleEvent(BattleInfoResult result, BattleInfo battleInfo)
    {
        if (battleInfo.StageData is not GuildBossStageData || result == BattleInfoResult.BackendError) return;
        recovery.FlushPendingWrite();                             // until the save has the report
        if (result == BattleInfoResult.Retreat)
        {
            if (battleInfo.guildBossDamageData.maxHealth < 1) return;
        }
        else if (result is not (BattleInfoResult.Victory or BattleInfoResult.Defeat))
            throw new ArgumentOutOfRangeException(nameof(result), $"Unknown/Invalid {nameof(BattleInfoResult)}: {battleInfo.result}");
        ReportBattle(battleInfo).Forget();
    }

    async Task ReportBattle(BattleInfo battleInfo)
    {
        var request = GuildBossReportRequestData.Create(battleInfo, TimeOf(battleInfo));
        using (saves.BeginTransaction())
        {
            Data.UnreportedGuildBossBattles.Add(request);
            book.MarkNewKnownBosses(battleInfo.enemyPlayerStartingArmy);             // hardly anybody brings him down himself
            NotifyMissions(battleInfo);
        }
        ClearWhenSaved(request.nonce).Forget();

        if (!await ReportBattleData(request, isSilent: false))
        {
            await PerformReportRetries();
            return;
        }
        Aside.Run(() => stageAnalytics.ReportStageEnded(battleInfo, BattleInfoResult.Victory, null, null));
        signals.TryFire(new ShowCompletionScreenSignal(CreatePayload(battleInfo)));
        missions.NotifyQueryMissions();                           // the best damage may be a new one
        saves.Save();
    }

    /// Its end. A rider whose days were over before, as in a long pause, was there when it began.
    long TimeOf(BattleInfo battle)
    {
        var now = clock.Now.toRoundedTimestamp();
        return battle.guildBossCategory == GuildBossCategory.WeeklyGuildBoss
            && bosses.GetCurrentCycleData(battle.guildBossCategory) is { } cycle && cycle.bossType == battle.guildBossType
            ? Math.Min(now, cycle.endTime - 1000)
            : now;
    }

    /// Nobody learns from it, and nobody is lost.
    CompletionScreenPayload CreatePayload(BattleInfo battle)
    {
        var party = new CompletionScreenCharactersData(battle.localPlayerStartingArmy, battle.localPlayerStartingArmy, RewardsPerCharacter: null, Survivors: null, battle.FriendlyDragon,
            battle.spawnToSummoner);
        return payloads.CreatePayloadStageVictory(battle, party, stars: null, completionRewards: null, firstTimeOnlyRewards: null, labeledRewards: null, didPlayerLevelUp: false,
            prevTopCompletionStats: null) with
        {
            ShouldShowHomeButton = false,
            CenteredContentTopLabelText = CompletionScreen.DamageDealt(battle.guildBossDamageData.damage),
            CenteredContentBottomLabelText = RewardText(battle),
        };
    }

    /// Whoever was removed from the guild meanwhile has fought for nobody.
    string RewardText(BattleInfo battle) => online.LocalArenaPlayer is { HasGuild: false } ? "Playmode.GuildBosses.JoinFirst".Translate()
        : content.bossesData[battle.guildBossType]?.difficultyData[battle.guildBossDifficulty] is { } boss
        && bosses.GetCurrentBossData(battle.guildBossCategory, battle.guildBossType, battle.guildBossDifficulty) is { } record ? chests.GetRewardLongTextForDamage(boss, record.playerTotalDamage) : "";

    /// True as soon as the server has it.
    async Task<bool> ReportBattleData(GuildBossReportRequestData request, bool isSilent)
    {
        var answer = backend.ReportBattle(request);
        using (isSilent ? null : show?.ShowReporting()) await answer.EndsWithin(Frames.Current, REPORT_LOADING_TIMEOUT_SECONDS);
        var result = await answer;
        if (!result.IsOk)
        {
            if (!isSilent) show?.TellNotSent();
            return false;
        }
        var (response, category) = (result.Value, request.category);
        if (response.cycleId is { } cycleId && bosses.GetCurrentCycleData(category)?.id != cycleId)           // another day has begun in the battle
        {
            var current = await backend.GetCurrentCycleData(category);
            if (current.IsOk) bosses.SetCurrentCycleData(category, current.Value.cycleData);
            else VududuzLogger.LogError($"Unable to get current cycle data: {current.Error.message}");
        }
        using var once = saves.BeginTransaction();
        Data.UnreportedGuildBossBattles.Remove(request);
        if (request.damage == 0 || response.playerTotalDamage == 0 || response.cycleId is not { } counted
            || bosses.GetBossData(category, counted, request.bossType, request.difficulty).playerTotalDamage >= response.playerTotalDamage) return true;     // it was counted before

        bosses.UpdateBossData(category, counted, request.bossType, request.difficulty, response.totalDamage, response.didKill, response.playerTotalDamage);
        OnBattleReported?.Invoke();
        RegisterEndOfCycleNotificationIfNeeded(category, request.bossType, request.difficulty);
        if (!isSilent) return true;
        if (!recoveryNonces.Contains(request.nonce ?? "")) Write(MessageKey(request.nonce, request.difficulty, request.timestamp), INBOX_BATTLE_REPORT_MSG_TITLE(request.difficulty),
            INBOX_BATTLE_REPORT_MSG_CONTENT(request.damage, RewardText(request.bossType, request.difficulty, request.damage)));
        analytics.ReportGuildBossStageEndedDelayed(request, response.didKill);
        if (request.damage > Data.GetMaxDamageForGuildDifficulty(category, request.bossType, request.difficulty))          // else the result remembers it
            Data.SetMaxDamageForGuildDifficulty(category, request.bossType, request.difficulty, request.damage);
        missions.NotifyQueryMissions();
        return true;
    }

    async Task PerformReportRetries()
    {
        if (Data.UnreportedGuildBossBattles.Count == 0) return;
        await Frames.Current.Until(() => !isRetryReportsInProgress);
        isRetryReportsInProgress = true;
        var hasFoughtRider = Data.UnreportedGuildBossBattles.Exists(request => request.category == GuildBossCategory.WeeklyGuildBoss);
        try
        {
            await RetryExecutor.CreateExponentialBackoff(initialDelaySeconds: 5, maxDelayMinutes: 3, maxRetries: 6, step => BugsnagWrapper.Breadcrumb(step))
                .Execute(_ => ReportUnreportedBattles(), TimeSpan.FromSeconds(RETRY_TIMEOUT_SECONDS));
        }
        finally { isRetryReportsInProgress = false; }
        if (hasFoughtRider) bosses.LoadCurrentCycleDataAsync(GuildBossCategory.WeeklyGuildBoss).Forget();          // a chest may have waited for it
    }

    async Task<bool> ReportUnreportedBattles()
    {
        if (!(await online.LocalArenaPlayerAsync).HasGuild)
        {
            BugsnagWrapper.Breadcrumb("Player has no guild, discarding unreported battles.");
            Data.UnreportedGuildBossBattles.Clear();
            return true;
        }
        return (await Task.WhenAll(Data.UnreportedGuildBossBattles.ToList().Select(request => ReportBattleData(request, isSilent: true)))).All(isReported => isReported);
    }

    /// The game was killed in the middle of it.
    async Task TryRecoverCrashedBattle()
    {
        if (await recovery.TryLoadPendingRecovery() is not { } pending) return;
        if (Data.UnreportedGuildBossBattles.Exists(request => request.nonce == pending.nonce) || pending.lastKnownDamage < 1)
        {
            recovery.ClearBattle(pending.nonce);
            return;
        }
        if (clock.Now.toRoundedTimestamp() - pending.startTimestamp is < 0 or > CRASH_RECOVERY_MAX_AGE_MS || string.IsNullOrEmpty(pending.cycleId))
        {
            await GiveUp();
            return;
        }
        var player = await online.LocalArenaPlayerAsync;
        if (string.IsNullOrEmpty(pending.guildId) || player.GuildId != pending.guildId)
        {
            await GiveUp();
            return;
        }
        await Frames.Current.Until(() => connection.IsConnectedToInternet);          // else the next battle takes its place in the file
        var cycle = await backend.GetCurrentCycleData(pending.category);
        if (!cycle.IsOk) return;                                  // the next start tries again
        // A day that had begun before the battle may not have been known yet.
        if (cycle.Value.cycleData is not { } current || current.id != pending.cycleId && pending.startTimestamp < current.startTime)
        {
            await GiveUp();
            return;
        }
        var request = GuildBossReportRequestData.CreateFromPendingRecoveryData(pending, pending.startTimestamp);          // a rider's days may be over since
        recoveryNonces.Add(request.nonce ?? "");
        using (saves.BeginTransaction())
        {
            Data.UnreportedGuildBossBattles.Add(request);
            Write(MessageKey(pending.nonce, pending.difficulty, pending.startTimestamp), INBOX_BATTLE_RECOVERED_MSG_TITLE(pending.difficulty),
                INBOX_BATTLE_RECOVERED_MSG_CONTENT(pending.lastKnownDamage, RewardText(pending.bossType, pending.difficulty, pending.lastKnownDamage)));
        }
        await ClearWhenSaved(pending.nonce);
        PerformReportRetries().Forget();

        Task GiveUp()
        {
            Write($"GuildBossRecoveryFailed-{pending.nonce}", INBOX_BATTLE_RECOVERY_FAILED_MSG_TITLE(pending.difficulty), INBOX_BATTLE_RECOVERY_FAILED_MSG_CONTENT(pending.lastKnownDamage));
            return ClearWhenSaved(pending.nonce);
        }
    }

    /// A kill at any moment finds the battle in its own file or in the save.
    async Task ClearWhenSaved(string? nonce)
    {
        if (await saves.TrySaveDurably(forceCloudSave: true)) recovery.ClearBattle(nonce);
    }

    void NotifyMissions(BattleInfo battle)
    {
        missions.NotifyCountMission(new CountMissionGuildBossDamagePayload(battle.guildBossDamageData.damage, battle.guildBossDifficulty, battle.guildBossCategory, battle.guildBossType));
        missions.PlayerCompletedGuildBossFight();
        if (battle.guildBossCategory == GuildBossCategory.WeeklyGuildBoss) missions.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountFinishWeeklyGuildBossFight, 1));
    }

    /// As soon as a chest is earned that opens then.
    void RegisterEndOfCycleNotificationIfNeeded(GuildBossCategory category, GuildBossType bossType, GuildBossDifficulty difficulty)
    {
        if (bosses.GetCurrentCycleData(category) is not { } cycle || content.bossesData[bossType]?.difficultyData[difficulty] is not { } boss) return;
        if (bosses.GetCurrentBossData(category, bossType, difficulty) is not { } record || boss.GetRewardForDamage(record.playerTotalDamage) == null) return;
        reminders.RegisterNotification(LocalNotifications.GuildBossCycleEnded.MESSAGE, cycle.endTime.LocalSecondsUntilTimestamp(clock),
            IDeviceNotificationsHelper.NOTIF_DAILY_REWARDS, LocalNotifications.GuildBossCycleEnded.NOTIFICATION_ID, LocalNotifications.GuildBossCycleEnded.TITLE);
    }

    /// There is one reminder for all bosses: the spider's chest opens first.
    void RemindAgain()
    {
        foreach (var category in (GuildBossCategory[])[GuildBossCategory.WeeklyGuildBoss, GuildBossCategory.DailyGuildBoss])
            if (bosses.GetCurrentCycleData(category) is { id: { } id } cycle && cycle.endTime.isInFuture(clock)
                && Data.GetGuildBossesDataForCategory(category).GetValueOrDefault(id) is { } records)
                foreach (var (bossType, difficulties) in records)
                    foreach (var difficulty in difficulties.Keys) RegisterEndOfCycleNotificationIfNeeded(category, bossType, difficulty);
    }

    string RewardText(GuildBossType bossType, GuildBossDifficulty difficulty, int damage) =>
        content.bossesData[bossType]?.difficultyData[difficulty] is { } boss ? chests.GetRewardLongTextForDamage(boss, damage) : "";

    static string MessageKey(string? nonce, GuildBossDifficulty difficulty, long timestamp) => string.IsNullOrEmpty(nonce) ? $"GuildBoss-{difficulty}-{timestamp}" : $"GuildBoss-{nonce}";

    void Write(string key, string title, string text) => players.LocalPlayer!.AddMessageToPlayer(key, title, text, rewards: []);
}
