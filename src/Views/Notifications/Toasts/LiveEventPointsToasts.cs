using Game.LiveEvents;
using Game.Summons.Reveal;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Notifications.Toasts;

/// Tells of points for live events. While somebody is being summoned they wait.
public sealed class LiveEventPointsToasts(
    GameNotificationsManager toasts, LiveEventTypeToIconCollection icons, IProjectContextSignalBus signals, ILiveEventsManager liveEvents,
    ILiveEventCustomAppearanceDataProvider looks) : ListeningService
{
    readonly List<LiveEventPointsAddedArgs> waiting = [];
    bool isSummonAnimationPlaying;

    public override void Initialize()
    {
        listening.To(() => liveEvents.OnPointsAdded += Tell, () => liveEvents.OnPointsAdded -= Tell);
        listening.To<SummonAnimationStateChangedSignal>(signals, change =>
        {
            isSummonAnimationPlaying = change.isPlaying;
            if (isSummonAnimationPlaying) return;
            waiting.ForEach(Present);
            waiting.Clear();
        });
    }

    /// Points that no longer count are only told where a guild shares them.
    void Tell(LiveEventPointsAddedArgs points)
    {
        if (points is { wasOvercap: true, liveEvent.IsGuildEvent: false }) return;
        if (isSummonAnimationPlaying) waiting.Add(points);
        else Present(points);
    }

    void Present(LiveEventPointsAddedArgs points)
    {
        var (one, name) = (points.liveEvent, points.liveEvent.DisplayName ?? "");
        toasts.Present(LiveEventPointsAddedNotificationView.Template, new LiveEventPointsAddedNotificationPayload(
            one.IsGuildEvent ? "LiveEvents.Guild.Notification.Title".Translate(("eventName", name)) : name,
            points.pointsAdded,
            (one.IsPersonal ? looks.GetPointsIcon(one.Data) : null) ?? icons.GetIconForType(one.Type) ?? "",
            (one.IsPersonal ? looks.GetPointsCountTerm(one.Data) : null) ?? "LiveEventsScreen.Rules.PointsCount"));
    }
}
