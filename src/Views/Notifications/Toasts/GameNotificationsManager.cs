using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Game.Battles;
using Game.Campaign;
using Game.Screens;
using Game.Summons.Reveal;
using Game.Tutorials;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Notifications.Toasts;

/// Shows toasts one after another, over whatever is open. They hang outside the kingdom's scene, which is off during a battle.
public sealed class GameNotificationsManager(
    Scene game, Stage stage, ToastPositionFinder places, IScreensStackManager stack,
    IProjectContextSignalBus signals, IUnlockConditionsManager unlocks, ITutorialService lessons,
    IBattleOrchestrator battles, GameNotificationsConfig config, IReadOnlyList<IMissionToasts> missions) : IInitializable, IDisposable
{
    const int AboveDialogs = 100;
    const double SecondsToRead = 1, SecondsToSettle = .4;

    readonly SubscriptionSet subscriptionSet = new();
    readonly List<Toast> waiting = [];
    readonly List<(IMissionToasts Source, QuestProgressBatch Reports)> quests = [];
    readonly Dictionary<TemplateInstantiator<GameNotificationViewBase>, GameNotificationViewBase> views = [];
    readonly SceneObject container = new SceneObject("Toasts").Fill().OnCanvas(SortingLayer.UITopFeedback, AboveDialogs);

    Toast? shown;
    double shownSince, pageSince;
    double? fullPageSince;
    bool isSummonAnimationPlaying, isTelling;

    sealed record Toast(TemplateInstantiator<GameNotificationViewBase> Template, object Payload);

    bool HasMore => waiting.Count > 0 || quests.Exists(one => !one.Reports.IsEmpty);

    /// Below all tips.
    PresentableScreen? Page => Enumerable.Range(0, stack.ScreenCount).Select(stack.GetScreenAt).LastOrDefault(screen => !screen.IsTransientPopup);

    /// Nobody reads a toast beside a prize or a new friend, or in the dark of a lesson.
    bool IsPlayerBusy => isSummonAnimationPlaying || lessons.IsTutorialPlaying || stack.IsScreenAboutToShow || Page is { ShowsPrize: true }
        || !battles.FinalDialogTask.IsCompleted || game.Loop.UnscaledTime - pageSince < SecondsToSettle;

    public void Initialize()
    {
        game.Root.Add(container);
        subscriptionSet.To<PresentSimpleNotificationSignal>(signals, asked =>
            Present(SimpleNotificationView.Template, new SimpleNotificationPayload(asked.title, asked.message, asked.icon)));
        subscriptionSet.To<SummonAnimationStateChangedSignal>(signals, change => isSummonAnimationPlaying = change.isPlaying);
        subscriptionSet.To<ScreenStackChangedSignal>(signals, _ => MakeWay());
        subscriptionSet.To(() => stage.Settled += MakeWay, () => stage.Settled -= MakeWay);
        foreach (var source in missions)
        {
            var reports = new QuestProgressBatch(config);
            quests.Add((source, reports));
            subscriptionSet.To(() => source.OnSideQuestProgressed += Gather, () => source.OnSideQuestProgressed -= Gather);

            void Gather(NotificationRequest report)
            {
                reports.Add(report, unlocks.IsUnlocked(UnlockItemType.QuestProgressNotifications));
                BeginToTell();
            }
        }
    }

    public void Dispose()
    {
        subscriptionSet.Dispose();
        container.Destroy();
    }

    /// After all that wait, unless one of them takes the payload into itself.
    public void Present(TemplateInstantiator<GameNotificationViewBase> template, object payload)
    {
        var later = new Toast(template, payload);
        if (shown is not null && Join(shown, later) is { } longer)
        {
            shown = longer;
            views[template].ReplacePayload(longer.Payload);
            return;
        }
        for (var place = 0; place < waiting.Count; place++)
        {
            if (Join(waiting[place], later) is not { } joined) continue;
            waiting[place] = joined;
            return;
        }
        waiting.Add(later);
        BeginToTell();
    }

    static Toast? Join(Toast earlier, Toast later) =>
        earlier.Payload is IMergeableToastPayload growing && growing.With(later.Payload) is { } sum ? earlier with { Payload = sum } : null;

    void BeginToTell()
    {
        if (!isTelling) TellAll().Forget();
    }

    /// All quests that move on in a frame are told together; and those that follow until there is room, too.
    async Task TellAll()
    {
        isTelling = true;
        try
        {
            await game.Loop.Next();
            while (container.IsAlive && HasMore)
            {
                if (!IsPlayerBusy && TryShowNext() is { } view) await game.Loop.Until(() => !container.IsAlive || !view.IsSeen);
                shown = null;
                await game.Loop.Delay(config.DelayBetweenNotifications, unscaled: true);
            }
        }
        finally { isTelling = false; }
    }

    GameNotificationViewBase? TryShowNext()
    {
        var free = fullPageSince == pageSince ? null : places.Find(Page?.Object);       // nobody looks again and again at a page without room
        if (free is null) fullPageSince = pageSince;
        else if (waiting.Count == 0) GatherQuests();
        var answer = waiting.Find(toast => ViewOf(toast).IsAnswer);
        var next = answer ?? (free is null ? null : waiting.FirstOrDefault());
        if (next is null) return null;

        waiting.Remove(next);
        (shown, shownSince) = (next, game.Loop.UnscaledTime);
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
            var (requests, count) = reports.Take();
            waiting.AddRange(requests.Take(count).Select(source.CreatePayload).OfType<object>().Select(payload => new Toast(source.Template, payload)));
            if (count < requests.Count) waiting.Add(new(DigestNotificationView.Template, new DigestNotificationPayload(requests, count)));
        }
    }

    GameNotificationViewBase ViewOf(Toast toast)
    {
        if (views.TryGetValue(toast.Template, out var view)) return view;
        view = toast.Template.Create(container, isActive: false);
        view.Object.Add(new LowStageScaler());                       // titles begin higher up there, and houses stand closer to the middle
        return views[toast.Template] = view;
    }

    /// Another page needs its place, and shows only in a moment what stands there. Whoever had no time to read it sees it again.
    void MakeWay()
    {
        pageSince = game.Loop.UnscaledTime;
        if (shown is null || !container.IsAlive) return;
        ViewOf(shown).Leave();
        if (pageSince - shownSince < SecondsToRead) waiting.Insert(0, shown);
        shown = null;
    }
}
