using Game.Analytics;
using Game.Cloud;
using Game.Guilds;
using Game.Identity;
using Game.Missions;
using Game.Players;
using Game.Saves;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.GuildBosses.Services;

/// Shows that the damage to a guild boss is being reported to the server, and informs the player if that fails.
public interface IGuildBossResultUploadDialogs
{
    IDisposable ShowReporting();
    void ReportNotSent();
}

/// Sends the damage of battles against guild bosses to the server. Each report is stored in the save until the server has accepted it.
public sealed class GuildBossReportSender(
    ISaveGameService saves, IGuildBossBackendServices backend, IGuildBossDataManager bosses, ILocalPlayerProvider players,
    ILocalArenaPlayerProvider arenaPlayers, IInternetConnectionManager connection, IAnalyticsManager analytics,
    IPlayerSideQuestManager missions, GuildBossInboxMessages inboxMessages, GuildBossChestReminders reminders,
    PlayerGuildService guild, IGuildBossResultUploadDialogs? dialogs = null) : SignalListenerBase
{
    const double REPORT_LOADING_TIMEOUT_SECONDS = 60, RETRY_TIMEOUT_SECONDS = 30;

    readonly HashSet<string> recovered = [];
    bool isSendingAgain;

    public event Action? OnBattleReported;

    PlayerData Data => players.LocalPlayer!.data;

    public override void Initialize()
    {
        if (players.LocalPlayer == null) return;
        listening.To(() => connection.OnInternetConnectionChanged += SendWhenConnected, () => connection.OnInternetConnectionChanged -= SendWhenConnected);
        listening.To(() => guild.OnLeaving += SendAll, () => guild.OnLeaving -= SendAll);
        SendAgain().Forget();
    }

    /// Adds the report of a guild boss battle that was restored after the game had been terminated. The player is informed about it by a separate inbox
    /// message.
    public void AddRecovered(GuildBossReportRequestData request)
    {
        recovered.Add(request.nonce ?? "");
        Data.UnreportedGuildBossBattles.Add(request);
    }

    /// Sends the damage of a battle against a guild boss to the server. True if the server has accepted it. With isSilent, the player sees neither a loading
    /// animation nor an error.
    public async Task<bool> Send(GuildBossReportRequestData request, bool isSilent)
    {
        var answer = backend.ReportBattle(request);
        using (isSilent ? null : dialogs?.ShowReporting()) await answer.EndsWithin(FrameSchedulerProvider.Current, REPORT_LOADING_TIMEOUT_SECONDS);
        var result = await answer;
        if (!result.IsOk)
        {
            if (!isSilent) dialogs?.ReportNotSent();
            return false;
        }
        var (response, category) = (result.Value, request.category);
        if (response.cycleId is { } cycleId && bosses.GetCurrentCycleData(category)?.id != cycleId)           // a new cycle has begun during the battle
        {
            var current = await backend.GetCurrentCycleData(category);
            if (current.IsOk) bosses.SetCurrentCycleData(category, current.Value.cycleData);
            else VududuzLogger.LogError($"Unable to get current cycle data: {current.Error.message}");
        }
        using var saveTransaction = saves.BeginTransaction();
        Data.UnreportedGuildBossBattles.Remove(request);
        if (request.damage == 0 || response.playerTotalDamage == 0 || response.cycleId is not { } counted
            // the player's saved total already includes the damage of this battle
            || bosses.GetBossData(category, counted, request.bossType, request.difficulty).playerTotalDamage >= response.playerTotalDamage) return true;

        bosses.UpdateBossData(category, counted, request.bossType, request.difficulty, response.totalDamage, response.didKill, response.playerTotalDamage);
        SafeInvoker.Run(() => OnBattleReported?.Invoke());
        reminders.RemindOfChest(category, request.bossType, request.difficulty);
        if (!isSilent) return true;
        if (!recovered.Contains(request.nonce ?? "")) inboxMessages.NotifyReported(request);
        analytics.ReportGuildBossStageEndedDelayed(request, response.didKill);
        // saves a new record of damage; for reports that aren't sent silently, the completion screen does that
        if (request.damage > Data.GetMaxDamageForGuildDifficulty(category, request.bossType, request.difficulty))
            Data.SetMaxDamageForGuildDifficulty(category, request.bossType, request.difficulty, request.damage);
        missions.NotifyQueryMissions();
        return true;
    }

    public async Task SendAgain()
    {
        if (Data.UnreportedGuildBossBattles.Count == 0) return;
        await FrameSchedulerProvider.Current.Until(() => !isSendingAgain);
        isSendingAgain = true;
        var hasFoughtRider = Data.UnreportedGuildBossBattles.Exists(request => request.category == GuildBossCategory.WeeklyGuildBoss);
        try
        {
            await RetryExecutor.CreateExponentialBackoff(initialDelaySeconds: 5, maxDelayMinutes: 3, maxRetries: 6, step => BugsnagWrapper.Breadcrumb(step))
                .Execute(_ => SendAll(), TimeSpan.FromSeconds(RETRY_TIMEOUT_SECONDS));
        }
        finally { isSendingAgain = false; }
        // the server may have held back a chest until the report was sent
        if (hasFoughtRider) bosses.LoadCurrentCycleDataAsync(GuildBossCategory.WeeklyGuildBoss).Forget();
    }

    async Task<bool> SendAll()
    {
        if (!(await arenaPlayers.LocalArenaPlayerAsync).HasGuild)
        {
            BugsnagWrapper.Breadcrumb("Player has no guild, discarding unreported battles.");
            Data.UnreportedGuildBossBattles.Clear();
            return true;
        }
        return (await Task.WhenAll(Data.UnreportedGuildBossBattles.ToList().Select(request => Send(request, isSilent: true)))).All(isReported => isReported);
    }

    /// Sends the reports about damage to guild bosses again when the connection is restored. The server accepts them only for a limited time after the end of
    /// the boss's cycle.
    void SendWhenConnected()
    {
        if (connection.IsConnectedToInternet) SendAgain().Forget();
    }
}
