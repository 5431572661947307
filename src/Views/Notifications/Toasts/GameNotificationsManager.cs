/*
 * Queues notifications and shows them one at a time. Present puts them in the waiting list, while
 * quest reports collect in one batch per mission source and become toasts only when that list is
 * empty and the screen has room. Both ways start ShowQueued, a single loop that takes one toast
 * after another from TryShowNext. A change of screen or stage cuts the current toast short through
 * CloseForScreen. Initialize has to run first, since it attaches the container and subscribes to
 * the signals.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Game.Battles;
using Game.Campaign;
using Game.Screens;
using Game.Shell;
using Game.Summons.Reveal;
using Game.Tutorials;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Notifications.Toasts;

/// Shows notifications one after another above all screens. They are outside of the kingdom's scene, which is inactive during battles.
public sealed class GameNotificationsManager(
    Scene gameScene, Stage stage, ToastPositionFinder positionFinder, IScreensStackManager stack,
    IProjectContextSignalBus signals, IUnlockConditionsManager unlocks, ITutorialService tutorials, ILoadingProgressOverlay overlay,
    IBattleOrchestrator battles, GameNotificationsConfig config, IReadOnlyList<IMissionToastSource> missions) : IInitializable, IDisposable
{
    const int AboveDialogs = 100;
    const double SecondsToRead = 1, SecondsToSettle = .4;

    readonly SubscriptionSet subscriptionSet = new();
    readonly List<Toast> waiting = [];
    readonly List<(IMissionToastSource Source, QuestProgressBatch Reports)> quests = [];
    readonly Dictionary<TemplateInstantiator<GameNotificationViewBase>, GameNotificationViewBase> views = [];
    readonly SceneObject container = new SceneObject("Toasts").Fill().OnCanvas(SortingLayer.UITopFeedback, AboveDialogs);

    Toast? shown;
    double shownSince, pageSince;
    /// <summary>
    /// The value of pageSince for which the search for room failed. The next screen change alters
    /// pageSince, so the two differ and the search is made again.
    /// </summary>
    double? fullPageSince;
    bool isSummonAnimationPlaying, isShowing;

    sealed record Toast(TemplateInstantiator<GameNotificationViewBase> Template, object Payload);

    /// <summary>
    /// Batched reports count too, since they enter the waiting list only in GatherQuests.
    /// </summary>
    bool HasMore => waiting.Count > 0 || quests.Exists(one => !one.Reports.IsEmpty);

    /// The top screen, ignoring temporary popups. Null if there is none.
    PresentableScreen? Page => Enumerable.Range(0, stack.ScreenCount).Select(stack.GetScreenAt).LastOrDefault(screen => !screen.IsTransientPopup);

    /// True while notifications must wait, for example during loading, tutorials, summons and reward screens.
    bool IsPlayerBusy => isSummonAnimationPlaying || tutorials.IsTutorialPlaying || stack.IsScreenAboutToShow || Page is { ShowsPrize: true }
        || overlay.IsDisplaying() || !battles.FinalDialogTask.IsCompleted || gameScene.Loop.UnscaledTime - pageSince < SecondsToSettle;

    public void Initialize()
    {
        gameScene.Root.Add(container);
        subscriptionSet.To<PresentSimpleNotificationSignal>(signals, signal =>
            Present(SimpleNotificationView.Template, new SimpleNotificationPayload(signal.title, signal.message, signal.icon)));
        subscriptionSet.To<SummonAnimationStateChangedSignal>(signals, change => isSummonAnimationPlaying = change.isPlaying);
        subscriptionSet.To<ScreenStackChangedSignal>(signals, _ => CloseForScreen());
        subscriptionSet.To(() => stage.Settled += CloseForScreen, () => stage.Settled -= CloseForScreen);
        foreach (var source in missions)
        {
            var reports = new QuestProgressBatch(config);
            quests.Add((source, reports));
            subscriptionSet.To(() => source.OnSideQuestProgressed += Gather, () => source.OnSideQuestProgressed -= Gather);

            void Gather(NotificationRequest report)
            {
                // The unlock state is read when the report arrives, not when it is shown.
                reports.Add(report, unlocks.IsUnlocked(UnlockItemType.QuestProgressNotifications));
                StartShowing();
            }
        }
    }

    public void Dispose()
    {
        subscriptionSet.Dispose();
        // This also ends ShowQueued, which checks in its loop and while waiting whether the
        // container is alive.
        container.Destroy();
    }

    /// Queues a notification. If the current one or a queued one can be merged with it, that is updated instead.
    public void Present(TemplateInstantiator<GameNotificationViewBase> template, object payload)
    {
        var later = new Toast(template, payload);
        // The visible toast is tried first; after a merge it takes the joined payload and nothing
        // is queued.
        if (shown is not null && Merge(shown, later) is { } longer)
        {
            shown = longer;
            views[template].ReplacePayload(longer.Payload);
            return;
        }
        for (var index = 0; index < waiting.Count; index++)
        {
            if (Merge(waiting[index], later) is not { } joined) continue;
            // The joined toast keeps the earlier one's place in the queue.
            waiting[index] = joined;
            return;
        }
        waiting.Add(later);
        StartShowing();
    }

    /// <summary>
    /// The earlier payload decides whether it can take in the later one. The result keeps the
    /// earlier template, and null means that the two stay separate.
    /// </summary>
    static Toast? Merge(Toast earlier, Toast later) =>
        earlier.Payload is IMergeableToastPayload growing && growing.With(later.Payload) is { } sum ? earlier with { Payload = sum } : null;

    void StartShowing()
    {
        // A running loop finds new entries through HasMore, so a second one is never started
        // beside it.
        if (!isShowing) ShowQueued().Forget();
    }

    /// Shows all queued notifications. Waits a frame, so that quests that made progress at the same time are combined.
    async Task ShowQueued()
    {
        isShowing = true;
        try
        {
            await gameScene.Loop.Next();
            while (container.IsAlive && HasMore)
            {
                // Waits until the view has hidden itself. If the player is busy or nothing can be
                // shown, the loop goes straight to the delay below and then tries again.
                if (!IsPlayerBusy && TryShowNext() is { } view) await gameScene.Loop.Until(() => !container.IsAlive || !view.IsVisible);
                shown = null;
                // Unscaled, so the queue moves on even if the game's time is slowed or stopped.
                await gameScene.Loop.Delay(config.DelayBetweenNotifications, unscaled: true);
            }
        }
        finally { isShowing = false; }
    }

    GameNotificationViewBase? TryShowNext()
    {
        var free = fullPageSince == pageSince ? null : positionFinder.Find(Page?.Object);       // don't search again on a screen without room
        if (free is null) fullPageSince = pageSince;
        else if (waiting.Count == 0) GatherQuests();
        // Answers to a click overtake older toasts and don't need free room. With A and an answer
        // B waiting and no room, B appears over the currency bar and A stays queued.
        var answer = waiting.Find(toast => ViewOf(toast).IsAnswer);
        var next = answer ?? (free is null ? null : waiting.FirstOrDefault());
        if (next is null) return null;

        waiting.Remove(next);
        (shown, shownSince) = (next, gameScene.Loop.UnscaledTime);
        var view = ViewOf(next);
        var place = free ?? ToastPositionFinder.OverCurrencyBar;
        view.Top(x: place.X, y: place.Y);
        view.Enter(next.Payload);
        return view;
    }

    void GatherQuests()
    {
        foreach (var (source, reports) in quests)
        {
            // The first count requests get their own toasts and the rest share a digest: 7
            // requests with a count of 3 give up to 3 toasts and a digest for 4. Requests without
            // a payload are dropped by OfType.
            var (requests, count) = reports.Take();
            waiting.AddRange(requests.Take(count).Select(source.CreatePayload).OfType<object>().Select(payload => new Toast(source.Template, payload)));
            if (count < requests.Count) waiting.Add(new(DigestNotificationView.Template, new DigestNotificationPayload(requests, count)));
        }
    }

    GameNotificationViewBase ViewOf(Toast toast)
    {
        if (views.TryGetValue(toast.Template, out var view)) return view;
        // Created inactive, because TryShowNext also calls this just to read IsAnswer; Enter makes
        // the view visible.
        view = toast.Template.Create(container, isActive: false);
        view.Object.Add(new LowStageScaler());                       // scaled down, since there is less room on low screens
        return views[toast.Template] = view;
    }

    /// Closes the notification when another screen opens. If it was visible too briefly to be read, it is shown again.
    void CloseForScreen()
    {
        // Set even if no toast is visible, since IsPlayerBusy holds notifications back for 0.4
        // seconds from this moment.
        pageSince = gameScene.Loop.UnscaledTime;
        if (shown is null || !container.IsAlive) return;
        ViewOf(shown).Leave();
        // Goes to the front, so it comes before the other waiting toasts. If it appeared at 10.0,
        // a change at 10.6 queues it again, but one at 11.2 doesn't.
        if (pageSince - shownSince < SecondsToRead) waiting.Insert(0, shown);
        // The view may still be fading out. Clearing the field now keeps Present from merging new
        // content into it.
        shown = null;
    }
}
