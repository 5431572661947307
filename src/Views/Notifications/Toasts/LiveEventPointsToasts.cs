using Game.LiveEvents;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Notifications.Toasts;

/// Shows a notification when the player has earned points for a live event.
public sealed class LiveEventPointsToasts(
    GameNotificationsManager toasts, LiveEventTypeToIconCollection icons, ILiveEventsManager liveEvents,
    ILiveEventCustomAppearanceDataProvider appearances) : SignalListenerBase
{
    public override void Initialize() => listening.To(() => liveEvents.OnPointsAdded += OnPointsAdded, () => liveEvents.OnPointsAdded -= OnPointsAdded);

    /// Shows a notification about points that the player has earned in a live event. Points above the event's maximum are only shown for guild events, where
    /// they still count for the guild.
    void OnPointsAdded(LiveEventPointsAddedArgs points)
    {
        if (points is not { wasOvercap: true, liveEvent.IsGuildEvent: false }) Present(points);
    }

    void Present(LiveEventPointsAddedArgs points)
    {
        var (one, name) = (points.liveEvent, points.liveEvent.DisplayName ?? "");
        toasts.Present(LiveEventPointsAddedNotificationView.Template, new LiveEventPointsAddedNotificationPayload(
            one.IsGuildEvent ? "LiveEvents.Guild.Notification.Title".Translate(("eventName", name)) : name,
            points.pointsAdded,
            (one.IsPersonal ? appearances.GetPointsIcon(one.Data) : null) ?? icons.GetIconForType(one.Type) ?? "",
            (one.IsPersonal ? appearances.GetPointsCountTerm(one.Data) : null) ?? "LiveEventsScreen.Rules.PointsCount"));
    }
}
