/*
 * Keeps CurrentSeason in step with the clock, the calendar and the feature lock. Refresh rebuilds
 * the season, schedules itself for the next moment at which something changes, and raises the
 * events last, when the new state is in place. It runs when the local player is ready, when
 * seasons are unlocked and when the clock is set back.
 */
using Game.Analytics;
using Game.Campaign;
using Game.Notifications;
using Game.Saves;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Players.Seasons;

public sealed class SeasonManager(
    ISeasonConfigManager configs, IUnlockConditionsManager conditions, ILocalPlayerProvider players, IEventScheduler scheduler,
    IDeviceNotificationsHelper reminders, IAnalyticsManager analytics, ITimeProvider clock, IProjectContextSignalBus signals)
    : SignalListenerBase, ISeasonManager
{
    /// A device setting that tells the splash screen whether the player has unlocked seasons.
    public const string SEASON_LOCK_STATE = "seasonLockState";

    long? nextRefresh;
    bool isRefreshing;

    public event Action? OnSeasonEnded;
    public event Action? OnSeasonUpdated;

    public Season? CurrentSeason { get; private set; }

    /// <summary>
    /// Collected at first access and then kept.
    /// </summary>
    public IReadOnlySet<string> AllSeasonalOffersUniqueIds =>
        field ??= configs.AllSeasons.SelectMany(season => season.Offers).Select(offer => offer.UniqueIdWithFallback).ToHashSet();

    public override void Initialize()
    {
        players.RunWhenLocalPlayerReady(_ => Refresh());
        listening.To<FeatureUnlockedSignal>(signals, unlocked =>
        {
            if (unlocked.Feature == UnlockItemType.Seasons) Refresh();
        });
        listening.To<ClockSetBackSignal>(signals, _ => Refresh());
        // The reminder is registered with translated text, so a new language requires registering
        // it again.
        listening.To<LanguageChangedSignal>(signals, _ => Remind(configs.GetNextSeasonConfig()));
    }

    public void Refresh()
    {
        // Handlers of the events below may call Refresh themselves, as SeasonFinalizer does, and
        // must not start a nested run.
        if (isRefreshing) return;
        isRefreshing = true;
        try
        {
            var isUnlocked = conditions.IsUnlocked(UnlockItemType.Seasons);
            var before = CurrentSeason;
            // Creates a new instance even if the season is the same, because Season determines its
            // started fusion events only in the constructor.
            CurrentSeason = isUnlocked && configs.GetCurrentSeasonConfig() is { } config ? new(config, clock) : null;
            if (isUnlocked && !PlayerPrefsHelper.GetBool(SEASON_LOCK_STATE)) PlayerPrefsHelper.SetBool(SEASON_LOCK_STATE, true);
            analytics.RefreshSeasonProperties(CurrentSeason?.Config.AnalyticsName);
            var next = configs.GetNextSeasonConfig();
            Remind(next);
            Schedule(CurrentSeason?.NextUpdateSeasonTime, CurrentSeason?.Config.EndDate.localTimeFromTimestamp(), next?.StartDate.localTimeFromTimestamp());
            if (CurrentSeason != null) OnSeasonUpdated?.Invoke();
            // Compares ids, since the instances always differ. This also covers one season
            // directly following another; on the first run `before` is null and nothing is raised.
            if (before != null && before.Config.Id != CurrentSeason?.Config.Id) OnSeasonEnded?.Invoke();
        }
        finally { isRefreshing = false; }
    }

    void Schedule(params IEnumerable<DateTime?> changes)
    {
        // Min ignores nulls and is null only if no change is known. The extra 10 ms matter because
        // Season counts a delayed event as started only after its time: one due at 12:00:00.000 is
        // found at 12:00:00.010.
        if (changes.Min() is { } moment) nextRefresh = scheduler.Schedule(new(moment.AddMilliseconds(10), Refresh), nextRefresh);
    }

    void Remind(SeasonConfig? next)
    {
        // A season without a notification body gets no reminder; one without its own title gets
        // the general one.
        if (next is not { SeasonStartedNotificationBody: { Length: > 0 } body }) return;
        var title = next.SeasonStartedNotificationTitle is { Length: > 0 } own ? own : "Seasons.NewSeasonStartedTitle";
        reminders.RegisterNotification(body.Translate(), next.StartDate.LocalSecondsUntilTimestamp(clock),
            IDeviceNotificationsHelper.NOTIF_EVENT_UPDATES, "season_stared", title.Translate());
    }
}
