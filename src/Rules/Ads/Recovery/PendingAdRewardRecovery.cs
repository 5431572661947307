/*
 * Takes the record of an interrupted advertisement at the start and judges it once the local
 * player is ready. TryGrant parses it, checks watch time, age and the daily limit, and only then
 * lets Send add the message. The outcome goes to analytics either way. The daily count is kept in
 * the device settings, not per player.
 */
using Game.Analytics;
using Game.Inbox;
using Game.Players;
using Game.Saves;
using Game.Shell;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Game.Wording.GameConsts.RewardedAd.Recovery;

namespace Game.Ads.Recovery;

/// If the game ended during an advertisement, sends the player the promised reward as an inbox message at the next start.
public sealed class PendingAdRewardRecovery(
    IPendingAdRewardStore store, ILocalPlayerProvider players, ISaveGameService saves, IAnalyticsManager analytics, ITimeProvider clock) : IInitializable
{
    public void Initialize()
    {
        // Read before waiting for the player, so that a slow sign-in doesn't make the reward
        // expire.
        var launchedAt = clock.Now.toTimestamp() / 1000;
        if (store.TryTakePendingRecord(out var raw)) players.RunAfterReady(() => TryGrant(raw, launchedAt, players.LocalPlayer!));
    }

    void TryGrant(string raw, long launchedAt, IPlayer player)
    {
        var userId = player.UserId ?? GameFlow.userIdFromPrefs;   // the device's last user while offline or before signing in
        if (!PendingAdRewardRecord.TryParse(raw, userId, out var pending))
        {
            analytics.ReportAdRewardRecovery("unknown", RESULT_INVALID, ageSeconds: -1, watchedSeconds: 0);
            return;
        }
        // The first matching case wins. Send must stay behind the checks, because it adds the
        // message and raises the count.
        var result = !pending.WasEarned && pending.WatchedSeconds < MIN_WATCH_SECONDS ? RESULT_NOT_EARNED
            : !pending.IsFresh(launchedAt) ? RESULT_EXPIRED
            : RecoveriesToday() >= MAX_PER_DAY ? RESULT_CAPPED
            : !Send(pending, player) ? RESULT_DUPLICATE
            : pending.WasEarned ? RESULT_GRANTED : RESULT_GRANTED_WATCH_TIME;
        analytics.ReportAdRewardRecovery(pending.placement, result, pending.AgeSeconds(launchedAt), pending.WatchedSeconds);
    }

    /// <summary>
    /// The key joins placement and start time, so the same advertisement gives the same key again.
    /// </summary>
    bool Send(PendingAdReward pending, IPlayer player)
    {
        using var transaction = saves.BeginTransaction();
        var isSent = player.AddMessageToCache(new(string.Format(INBOX_MESSAGE_KEY_FORMAT, pending.placement, pending.startedAtUnixSeconds))
        {
            type = ArenaMessage.Types.ClaimableAnnouncement,
            time = clock.Now.toRoundedTimestamp(),
            displayText = "Inbox.Message.AdRewardRecovered.Title".Translate(),
            infoPath = "Inbox.Message.AdRewardRecovered.Body".Translate(),
            rewards = pending.rewards,
        }, increaseActionCounter: true);
        if (isSent) CountRecovery();
        return isSent;
    }

    /// <summary>
    /// Year and day in one number: 1 February 2025 gives 2025032.
    /// </summary>
    int Today => clock.Now.Year * 1000 + clock.Now.DayOfYear;

    /// <summary>
    /// A count stored on another day is read as 0, so nothing has to reset it.
    /// </summary>
    int RecoveriesToday() => DeviceSettings.Store.GetInt(PREF_DAY, -1) == Today ? DeviceSettings.Store.GetInt(PREF_COUNT) : 0;

    void CountRecovery()
    {
        // Must be read before the day is stored; otherwise yesterday's 2 would make today's first
        // recovery number 3.
        var count = RecoveriesToday() + 1;
        DeviceSettings.Store.SetInt(PREF_DAY, Today);
        DeviceSettings.Store.SetInt(PREF_COUNT, count);
        DeviceSettings.Store.Save();
    }
}
