/*
 * Grants the daily reward and keeps one reminder for the next. TryCollect gets the tile from
 * DailyCalendarUtils, then grants the reward and records the progress in one save transaction.
 * Only afterwards does it report the collection, renew the reminder, fire the signal and open the
 * completion screen, which is suppressed while the reward is granted.
 */
using Game.Analytics;
using Game.Campaign;
using Game.Completion;
using Game.Notifications;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.DailyCalendar;

/// Gives the player the reward of the day from the calendar of daily rewards, and schedules the notification about the next one.
public sealed class DailyCalendarCollector(
    DailyCalendarUtils utils, IGameProgressManager progress, ISaveGameService saves,
    ISimpleRewardsHandler rewardsHandler, ITimeProvider clock, IAnalyticsManager analytics,
    IDeviceNotificationsHelper notifications, ILocalPlayerProvider players, IProjectContextSignalBus signals) : SignalListenerBase
{
    const string Source = GameConsts.Summon.Analytics.GAME_SOURCE_CALENDAR;
    const int HourOfReminder = 11;

    public override void Initialize() => players.RunAfterReady(() =>
    {
        UpdateReminder();                                             // the save may come from another device, so the notification is scheduled again
        // The notification's text is translated when it is registered, so a new language requires
        // registering it again.
        listening.To<LanguageChangedSignal>(signals, _ => UpdateReminder());
    });

    /// Collects today's reward. False if it was already collected or the calendar is locked.
    public bool TryCollect(DailyCalendarData calendar)
    {
        IReadOnlyList<PlayerReward> grantedRewards;
        var index = utils.GetCollectibleRewardTileIndex(calendar);
        if (index == DailyCalendarUtils.NoTile) return false;
        using (saves.BeginTransaction())
        {
            grantedRewards = rewardsHandler.HandleRewards([utils.QueryTile(calendar, index).reward], Source, shouldShowCompletionScreen: false,
                sourceDetails: $"{index}");
            // The next reward unlocks when tomorrow begins, not 24 hours after this one.
            progress.CollectDailyCalendarTile(calendar.CalendarID, index, clock.Today.AddDays(1).toRoundedTimestamp());
            // With 7 tiles, collecting index 6 restarts an infinite calendar.
            if (calendar.IsInfinite && index + 1 == calendar.TilesCount) progress.ResetCalendarTileIndex(calendar.CalendarID, calendar.TilesCount);
        }
        analytics.ReportDailyCalendarCollected(calendar.Name, index + calendar.StartDay);
        // Has to follow the recording of the progress, which decides whether a reward is left.
        RemindOfNext(hasNext: !utils.AreAllRewardsCollected(calendar));
        signals.TryFire(new DailyCalendarCollectedSignal());
        rewardsHandler.ShowRewardsCompletionScreen(grantedRewards);
        return true;
    }

    void UpdateReminder()
    {
        if (utils.RelevantCalendar is { } calendar) RemindOfNext(utils.IsCurrent(calendar));
    }

    /// <summary>
    /// Clears the old notification first, so that a completed calendar leaves no reminder behind.
    /// The new one is set for 11:00 on the day of the next unlock.
    /// </summary>
    void RemindOfNext(bool hasNext)
    {
        const string key = IDeviceNotificationsHelper.NOTIF_DAILY_REWARDS, id = GameConsts.NotificationValues.DailyCalendar.ID;
        notifications.ClearNotification(key, id);
        if (hasNext)
            notifications.RegisterNotification(
                "LocalNotifications.DailyCalendar.Message".Translate(),
                progress.GetNextDailyCalendarUnlockTime().Date.AddHours(HourOfReminder).toTimestamp().LocalSecondsUntilTimestamp(clock), key, id,
                "LocalNotifications.DailyCalendar.Title".Translate());
    }
}
