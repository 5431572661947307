using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Game.Campaign;
using Game.Kit;
using Game.Screens;
using Game.Shell;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Notifications.Toasts;

/// Lets toasts enter one after another, over whatever is open. They hang outside the kingdom's scene, which is off during a battle.
public sealed class GameNotificationsManager(
    Scene game, Scenes scenes, IScreensStackManager stack, IProjectContextSignalBus signals, IUnlockConditionsManager unlocks, GameNotificationsConfig config,
    IReadOnlyList<IMissionToasts> missions) : IInitializable, IDisposable
{
    const int AboveDialogs = 100;

    readonly Listening listening = new();
    readonly List<(TemplateRef<GameNotificationViewBase> Template, GameNotificationViewBase View)> notificationViews = [];
    readonly SceneObject container = new SceneObject("Toasts").Fill().OnCanvas(SortingLayer.UITopFeedback, AboveDialogs);

    bool AreWordsAbove => scenes.Active?.Name == IGameSceneManager.EXPLORE_SCENE || stack.TopScreen?.Object.GetAll<PageName>(includeInactive: false).Any() == true;

    public void Initialize()
    {
        game.Root.Add(container);
        listening.To<PresentSimpleNotificationSignal>(signals, asked =>
            Present(SimpleNotificationView.Template, new SimpleNotificationPayload(asked.title, asked.message, asked.icon)));
        foreach (var source in missions) ListenTo(source);
    }

    public void Dispose()
    {
        listening.Dispose();
        container.Destroy();
    }

    /// After all that are running, unless one of its kind takes the payload over.
    public void Present(TemplateRef<GameNotificationViewBase> template, object payload)
    {
        var delay = 0f;
        GameNotificationViewBase? free = null;
        foreach (var (kind, view) in notificationViews)
        {
            var isOfItsKind = kind.Equals(template);
            if (!view.IsAnimating) free ??= isOfItsKind ? view : null;
            else if (isOfItsKind && view.TryAggregate(payload))
            {
                LetOthersWaitFor(view);
                return;
            }
            else delay += view.PresentationTime + config.DelayBetweenNotifications;
        }

        free ??= Create(template);
        free.AnimationDelaySeconds = delay;
        free.Init(payload);
    }

    GameNotificationViewBase Create(TemplateRef<GameNotificationViewBase> template)
    {
        var view = template.Create(container, isActive: false);
        if (view.ShouldApplyYOffset)
        {
            view.Object.Add(new FitLowStage());                   // large titles begin higher up there
            view.OnEntering += () => view.Top(y: AreWordsAbove ? config.OffsetBelowWords : -config.NotificationOffsetY);
        }
        view.OnMainButtonClicked += LetOthersMoveUp;
        notificationViews.Add((template, view));
        return view;
    }

    /// It stays longer than they were told.
    void LetOthersWaitFor(GameNotificationViewBase longer)
    {
        var latest = Math.Max(longer.Turn.Begin, game.Loop.UnscaledTime);
        GameNotificationViewBase[] next = [.. notificationViews.Select(known => known.View).Where(view => view.Turn.Begin > latest)];
        var missing = longer.Turn.End + config.DelayBetweenNotifications - next.Select(view => view.Turn.Begin).DefaultIfEmpty(double.PositiveInfinity).Min();
        if (missing > 0) Array.ForEach(next, view => view.Postpone(missing));
    }

    void LetOthersMoveUp(GameNotificationViewBase tapped)
    {
        var delay = config.DelayBetweenNotifications;
        foreach (var (_, view) in notificationViews)
        {
            if (!view.IsAnimating || view == tapped) continue;
            view.AnimationDelaySeconds = delay;
            delay += view.PresentationTime + config.DelayBetweenNotifications;
        }
    }

    void ListenTo(IMissionToasts source)
    {
        var batch = new QuestProgressBatch(config);
        listening.To(() => source.OnSideQuestProgressed += Gather, () => source.OnSideQuestProgressed -= Gather);

        void Gather(NotificationRequest report)
        {
            var isFirst = batch.IsEmpty;
            batch.Add(report, unlocks.IsUnlocked(UnlockItemType.QuestProgressNotifications));
            if (isFirst && !batch.IsEmpty) game.Loop.Later(0, PresentBatch, unscaled: true);
        }

        void PresentBatch()
        {
            if (!container.IsAlive) return;
            var (requests, shown) = batch.Take();
            foreach (var request in requests.Take(shown))
                if (source.CreatePayload(request) is { } payload) Present(source.Template, payload);
            if (shown < requests.Count) Present(DigestNotificationView.Template, new DigestNotificationPayload(requests, shown));
        }
    }
}
