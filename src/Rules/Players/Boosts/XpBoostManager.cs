/*
 * Stores the experience boost as a single end time in milliseconds, from which its state and
 * remaining time are derived. AddBoostReward moves the end time, fires the signals and calls
 * Announce, which reports the state, renews the reminder and schedules End. Announce also runs
 * once the local player is ready, so a boost from an earlier session is picked up again.
 */
using Game.Analytics;
using Game.Notifications;
using Game.Rewards;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;
using static Game.Wording.GameConsts.NotificationValues;

namespace Game.Players.Boosts;

public sealed class XpBoostManager : IXpBoostManager
{
    readonly ILocalPlayerProvider players;
    readonly ITimeProvider clock;
    readonly IProjectContextSignalBus signals;
    readonly IEventScheduler scheduler;
    readonly IAnalyticsManager analytics;
    readonly IDeviceNotificationsHelper notifications;

    public XpBoostManager(
        ILocalPlayerProvider players, ITimeProvider clock, IProjectContextSignalBus signals, IEventScheduler scheduler,
        IAnalyticsManager analytics, IDeviceNotificationsHelper notifications)
    {
        (this.players, this.clock, this.signals, this.scheduler, this.analytics, this.notifications) =
            (players, clock, signals, scheduler, analytics, notifications);
        players.RunWhenLocalPlayerReady(_ => Announce());
        // The reminder's text is translated when it is registered, so a new language needs a new
        // registration.
        signals.Subscribe<LanguageChangedSignal>(_ => Remind());
    }

    /// <summary>
    /// Without a player this is 0, a time long past, which counts as no boost.
    /// </summary>
    long BoostEndTime => players.LocalPlayer?.data.xpBoostEndTime ?? 0;

    public bool HasBoost() => BoostEndTime.isInFuture(clock);
    /// <summary>
    /// Drops fractions of a second, so 90,500 ms give 90. Negative once the boost has ended.
    /// </summary>
    public long GetRemainingSeconds() => (BoostEndTime - clock.Now.toRoundedTimestamp()) / 1000;

    public void AddBoostReward(PlayerReward reward)
    {
        // Without a local player the reward is dropped, with no signal or report.
        if (players.LocalPlayer is not { } player) return;
        // A running boost is extended from its end: with 10 minutes left, 15 more make 25.
        var start = HasBoost() ? BoostEndTime : clock.Now.toRoundedTimestamp();
        player.data.xpBoostEndTime = start + reward.XpBoostType.GetMinutes() * reward.amount * 60_000L;
        SafeInvoker.Run(() => signals.TryFire(new XpBoostStateChanged(true)));
        SafeInvoker.Run(() => signals.TryFireEmpty<AnimateTopPanelXpBoostSignal>());
        Announce();
    }

    void Announce()
    {
        analytics.ReportXpBoostState(HasBoost());
        Remind();
        // The earlier end event has to go first, or an extended boost would be reported as ended
        // at its old time.
        scheduler.Reset();
        if (HasBoost()) scheduler.Schedule(new(BoostEndTime.localTimeFromTimestamp(), End));
    }

    void Remind() => notifications.RegisterNotification(
        "LocalNotifications.XpBoost.Message".Translate(), GetRemainingSeconds() - XpBoost.SECONDS_TO_NOTIFY_BEFORE_END,
        IDeviceNotificationsHelper.NOTIF_XP_BOOST_ENDS, XpBoost.ID, "LocalNotifications.XpBoost.Title".Translate());

    void End()
    {
        signals.TryFire(new XpBoostStateChanged(false));
        analytics.ReportXpBoostState(false);
    }
}
