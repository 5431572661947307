using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Engine.Typography;
using Game.Bars;
using Game.Campaign;
using Game.Kit;
using Game.Screens;
using Game.Screens.Tooltips;
using Game.Shell;
using Game.Summons.Reveal;
using Game.Tutorials;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Notifications.Toasts;

/// Lets toasts enter one after another, over whatever is open. They hang outside the kingdom's scene, which is off during a battle.
public sealed class GameNotificationsManager(
    Scene game, Stage stage, Scenes scenes, IScreensStackManager stack, IProjectContextSignalBus signals, IUnlockConditionsManager unlocks, ITutorialService lessons,
    GameNotificationsConfig config, IReadOnlyList<IMissionToasts> missions) : IInitializable, IDisposable
{
    const int AboveDialogs = 100;
    const float Height = 92, Gap = 6, Edge = 14;

    /// From the middle of the stage: at home the building that is spoken of stands above it, on a page the lists begin below.
    const float BelowHouses = -70, AboveLists = 150;

    readonly Listening listening = new();
    readonly List<(TemplateRef<GameNotificationViewBase> Template, GameNotificationViewBase View)> notificationViews = [];
    readonly SceneObject container = new SceneObject("Toasts").Fill().OnCanvas(SortingLayer.UITopFeedback, AboveDialogs);

    int? pageId;
    bool isSummonAnimationPlaying;
    Action? afterSummon;

    /// Others are loaded behind the home.
    bool IsAbroad => scenes.Find(IGameSceneManager.EMPIRE_SCENE) is not { Root.IsActive: true };

    /// Below all tips.
    SceneObject? Page => Enumerable.Range(0, stack.ScreenCount).Select(stack.GetScreenAt).LastOrDefault(screen => !screen.IsTransientPopup)?.Object;

    public void Initialize()
    {
        game.Root.Add(container);
        listening.To<PresentSimpleNotificationSignal>(signals, asked =>
            Present(SimpleNotificationView.Template, new SimpleNotificationPayload(asked.title, asked.message, asked.icon)));
        listening.To<ScreenStackChangedSignal>(signals, _ => game.Loop.Later(0, PlaceAll, unscaled: true));
        listening.To<SummonAnimationStateChangedSignal>(signals, change =>
        {
            isSummonAnimationPlaying = change.isPlaying;
            if (!isSummonAnimationPlaying) game.Loop.Later(0, PresentWhatWaits, unscaled: true);      // the next summon may follow at once
        });
        listening.To(() => stage.Settled += MakeWay, () => stage.Settled -= MakeWay);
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

    /// At once, or after the last of several summons; and after a lesson, in whose darkness nobody would read it.
    internal void AfterSummon(Action present)
    {
        if (isSummonAnimationPlaying) afterSummon += present;
        else if (lessons.IsTutorialPlaying) AfterLesson(present).Forget();
        else present();
    }

    async Task AfterLesson(Action present)
    {
        await game.Loop.Until(() => !lessons.IsTutorialPlaying);
        if (container.IsAlive) AfterSummon(present);
    }

    void PresentWhatWaits()
    {
        if (isSummonAnimationPlaying || !container.IsAlive) return;
        var present = afterSummon;
        afterSummon = null;
        if (present is not null) AfterSummon(present);
    }

    GameNotificationViewBase Create(TemplateRef<GameNotificationViewBase> template)
    {
        var view = template.Create(container, isActive: false);
        view.Object.Add(new FitLowStage());                       // titles begin higher up there, and houses stand closer to the middle
        if (view.ShouldApplyYOffset)
        {
            view.OnEntering += () =>
            {
                PlaceOnPage(view);
                game.Loop.Later(0, () => MakeWay(view), unscaled: true);         // a page that has just opened isn't laid out yet
            };
        }
        else view.OnEntering += () => view.Center(y: Page is null ? BelowHouses : AboveLists);
        view.OnMainButtonClicked += LetOthersMoveUp;
        notificationViews.Add((template, view));
        return view;
    }

    /// When only a tip has closed, they stay where they left it free.
    void PlaceAll()
    {
        var page = Page;
        var hasOnlyTipClosed = page?.Id == pageId && page == stack.TopScreen?.Object;
        pageId = page?.Id;
        if (!hasOnlyTipClosed) MakeWay();
    }

    void MakeWay(GameNotificationViewBase view)
    {
        if (view is not { IsAlive: true, IsAnimating: true, ShouldApplyYOffset: true }) return;
        var before = view.Object.PointBounds.Min.Y;
        PlaceOnPage(view);
        if (Math.Abs(view.Object.PointBounds.Min.Y - before) > 1) view.EnterAgain();
    }

    void MakeWay()
    {
        foreach (var (_, view) in notificationViews) MakeWay(view);
    }

    /// Purse, titles, the way back and a tip stay free. In a wide window the whole page does: they come below the purse, in the window's corner.
    void PlaceOnPage(GameNotificationViewBase view)
    {
        var wing = (container.WindowSize.X - container.StageSize.X) / 2;
        if ((Page is not null || !IsAbroad) && wing >= view.Object.SizeDelta.X * FitLowStage.ScaleAt(container.StageSize.Y) + 2 * Edge)
        {
            view.TopRight(x: wing - Edge, y: BarWords.PurseHeight);
            return;
        }
        var (page, tip) = (Page, (stack.TopScreen as InfoTooltipView)?.mainTooltip.Reach);
        var floor = page?.GetAll<ToastFloor>(includeInactive: false).Min(floor => (float?)floor.PointBounds.Min.Y) - Gap;
        if (floor is { } foot && (tip is not { } card || !IsInTheWay(card, foot - Height))) view.Bottom(y: container.StageSize.Y - foot);
        else view.Top(y: BelowTitles(page, tip));
    }

    float BelowTitles(SceneObject? page, (float Top, float Bottom)? tip)
    {
        float place = page is null && IsAbroad ? config.OffsetBelowWords : -config.NotificationOffsetY;
        var names = page?.GetAll<PageName>(includeInactive: false).Select(name => name.PointBounds) ?? [];
        var cloths = page?.GetAll<ArchedLabel>(includeInactive: false).Select(title => title.Object.Parent!.PointBounds) ?? [];
        var taken = names.Concat(cloths).Select(title => (Top: title.Min.Y, Bottom: title.Max.Y));
        if (tip is { } card) taken = taken.Append(card);
        foreach (var one in taken.OrderBy(one => one.Top))
            if (IsInTheWay(one, place)) place = one.Bottom + Gap;
        return place;
    }

    static bool IsInTheWay((float Top, float Bottom) other, float place) => other.Top < place + Height && other.Bottom > place;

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
            if (isFirst && !batch.IsEmpty) game.Loop.Later(0, () => AfterSummon(PresentBatch), unscaled: true);
        }

        // All that has moved on until then.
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
