/*
 * Runs the screen that lists live events or tournaments, and builds its scene. UpdatePayload
 * stores the kind and the event to open; ShowKind then sets the titles and opens that event. The
 * rows come from the view model: its Refresh raises OnStateChanged, and Show rebuilds them through
 * Arrange when the panels or their sections differ, then binds them again. A change of the loading
 * state alone only switches the spinner and the error message. While the screen has focus, Update
 * lets the view model check in each frame whether a refresh is due.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Bars;
using Game.Cloud;
using Game.Currencies;
using Game.Kit;
using Game.LiveEvents.Info;
using Game.LiveEvents.Panel;
using Game.Missions;
using Game.Pools;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Widgets.Lists;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Values;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.LiveEvents.List;

/// The list to open, events or tournaments, and optionally one of its events to open directly.
public sealed record LiveEventScreenPayload(SideQuestType LiveEventType, LiveEvent? LiveEvent = null);

/// The screen with the list of live events or of tournaments. Updated from the server whenever it is shown.
public sealed class LiveEventsDialogView : PresentableScreen, IUIControllerView<LiveEventScreenPayload>, IUpdate
{
    const int PanelPool = 8;

    [Inject] readonly LiveEventsListViewModel viewModel = null!;
    [Inject] readonly LiveEventsPanelViewModel.Factory panels = null!;
    [Inject] readonly LiveEventInfoDialogUIController info = null!;
    [Inject] readonly IInternetConnectionManager connection = null!;
    TemplateListItemManager<LiveEventsPanelView> views = null!;
    /// <summary>
    /// Set by UpdatePayload and cleared by ShowKind when it is used, so that the event opens once
    /// per request.
    /// </summary>
    LiveEvent? toOpen;
    LiveEventsPanelViewModel?[] shown = [];
    bool shouldAnimate;

    public required SceneObject titlePlace { get; init; }
    public required SceneObject list { get; init; }
    public required Label upcomingEventsTitle { get; init; }
    public required Label endedEventsTitle { get; init; }
    public required SceneObject errorOverlay { get; init; }
    public required Label errorOverlayText { get; init; }
    public required SceneObject waiting { get; init; }
    public required OfflineWarningView tournamentsOfflineWarningView { get; init; }

    string Title => GameConsts.LiveEvents.EventsDialogTitle(viewModel.EventType);

    public void UpdatePayload(LiveEventScreenPayload payload)
    {
        (viewModel.EventType, toOpen) = (payload.LiveEventType, payload.LiveEvent);
        if (!IsDisplayedInStack || StackManager.TopScreen != this) return;
        ShowKind();                                               // the screen is already open, so it must be updated here
        viewModel.Refresh();
    }

    /// Only updates the list of live events while no other screen is above it.
    public void Update()
    {
        if (IsFocused) viewModel.RefreshIfDue();
    }

    protected override void OnCreate() => views = new(LiveEventsPanelView.Template, list, PanelPool);

    protected override void OnCloseClicked() => StackManager.HandleBackPressed();

    protected override void OnEnable()
    {
        ListenWhileOn(() => viewModel.OnStateChanged += Show, () => viewModel.OnStateChanged -= Show);
        ListenWhileOn(() => viewModel.State.OnValueChanged += ScreenStateChanged, () => viewModel.State.OnValueChanged -= ScreenStateChanged);
        ListenWhileOn(viewModel.HandleOnEnable, viewModel.HandleOnDisable);
        ListenWhileOn(() => connection.OnInternetConnectionChanged += OnConnectionChanged, () => connection.OnInternetConnectionChanged -= OnConnectionChanged);
        // Sets only the titles, the scroll position and the animation. The rows follow when
        // OnGainedFocus refreshes the view model, whose events are subscribed above.
        ShowKind();
    }

    protected override void OnGainedFocus() => OnConnectionChanged();

    void OnConnectionChanged()
    {
        // Refresh has to come first: RefreshState shows the spinner only if there are no active or
        // upcoming events, and Refresh fills those lists from what is already known. With two
        // known events, the list stays visible while the server answers.
        viewModel.Refresh();
        _ = Run(viewModel.RefreshState);
    }

    void ScreenStateChanged(Observable<ScreenLoadingState>.ValueChanged change) => Show(change.newValue);

    void ShowKind()
    {
        titlePlace.Clear().SceneTitle(Title);
        upcomingEventsTitle.Text = GameConsts.LiveEvents.UPCOMING_EVENTS_TITLE(viewModel.EventType);
        endedEventsTitle.Text = GameConsts.LiveEvents.ENDED_EVENTS_TITLE(viewModel.EventType);
        list.Get<Scroll>()!.Normalized = Vector2.UnitY;
        // Makes the next Show rebuild the rows even if the panels are the same.
        shouldAnimate = true;
        if (toOpen is not { } wanted) return;
        toOpen = null;
        // The lists may still be empty or hold the other kind at this point, so the panel is made
        // by the factory and not looked up.
        var panel = panels.Create(wanted);
        panel.PanelClicked(() => Open(panel));
    }

    void Show()
    {
        // The nulls mark the borders of the sections. If an upcoming event A starts, [null, A,
        // null] becomes [A, null, null]; without them both would be [A], and A would stay below
        // the wrong heading.
        LiveEventsPanelViewModel?[] all = [.. viewModel.ActiveEvents, null, .. viewModel.UpcomingEvents, null, .. viewModel.EndedEvents];
        if (shouldAnimate || !all.SequenceEqual(shown)) Arrange();
        shown = all;
        // Rows and panels are paired by position, which works because Arrange creates one row per
        // panel in this same order. Init also runs without a rebuild, so that kept rows are bound
        // again.
        foreach (var (view, one) in views.Items.Zip(all.OfType<LiveEventsPanelViewModel>())) view.Init(one, () => Open(one));

        Place(tournamentsOfflineWarningView, viewModel.IsOfflineWarningVisible);
        // Repeated here because Refresh sets the state before it raises OnStateChanged, when the
        // error overlay was still judged by the old rows.
        Show(viewModel.State.Value);
    }

    /// Shows the loading animation, or a message if there are no live events to list.
    void Show(ScreenLoadingState state)
    {
        waiting.SetActive(state == ScreenLoadingState.Loading);
        if (!errorOverlay.SetActiveState(views.Items.Count == 0 && !viewModel.IsOfflineWarningVisible && state != ScreenLoadingState.Loading)) return;
        var culture = Texts.Language.GetCulture();
        var text = (state == ScreenLoadingState.NotConnected ? "LiveEventsScreen.NoNetworkError" : "LIveEventsScreen.NoEventsError")
            .Translate(("eventType", Title.ToLower(culture)));
        errorOverlayText.Text = char.ToUpper(text[0], culture) + text[1..];                // in many languages, the sentence starts with the event type
    }

    /// Rebuilds the list of active, upcoming and ended live events. Only the first items after opening the screen are animated.
    void Arrange()
    {
        views.DeleteAll();
        // Each Place moves its heading behind the rows added so far, so the order of these calls
        // is the order on the screen.
        Add(viewModel.ActiveEvents.Count);
        Place(upcomingEventsTitle, viewModel.UpcomingEvents.Count > 0);
        Add(viewModel.UpcomingEvents.Count);
        Place(endedEventsTitle, viewModel.EndedEvents.Count > 0);
        Add(viewModel.EndedEvents.Count);
        // Stays true while the list is empty, so that rows which arrive later from the server are
        // still animated. Tested after the last Add, so that the first batch is animated as a
        // whole.
        shouldAnimate &= views.Items.Count == 0;

        void Add(int panels)
        {
            for (; panels > 0; panels--)
            {
                var view = views.CreateItem();
                if (shouldAnimate) view.PrepareForAnimation(views.Items.Count - 1);
                else view.CompleteAnimation();
            }
        }
    }

    void Open(LiveEventsPanelViewModel one) => info.Show(one).Forget();

    /// Moves a heading to the current end of the list of live events, and shows or hides it.
    static void Place(Component row, bool isShown)
    {
        row.Object.SetActive(isShown);
        row.Object.Index = int.MaxValue;
    }
}

public static class LiveEventsScene
{
    /// <summary>
    /// LiveEventsUIController opens the screen by this name and SceneBuilder ties Build to it, so
    /// both use the one constant.
    /// </summary>
    public const string Name = "LiveEventsScene";
    const float ListTop = 214;

    [SceneBuilder(Name)]
    public static LiveEventsDialogView Build(SceneObject root)
    {
        root.Landscape("star-burst").BlockTouches();
        root.TopShade();
        var list = root.Viewport().ResponsiveWidth(720, top: ListTop, wide: PanelColumnsLayout.WideFrom).Child("Events");
        // The headings are children of the list, like the panels, because Arrange moves them
        // between the sections. They stay hidden until Place finds events for them.
        var (upcoming, ended) = (Heading(), Heading());
        var offline = OfflineWarningView.Build(list.Child("Offline").Top(660, 340).Hidden(), isOnDark: true);
        list.Add(new PanelColumnsLayout
        {
            PanelWidth = LiveEventsPanelView.Width,
            Gap = 22,
            Padding = new(Top: 18, Bottom: 18),
            WholeLines = [upcoming.Object, ended.Object, offline.Object]
        }).Scrolls();
        var error = root.Child("Error").FullHeight(720, top: ListTop).Hidden();
        error.DarkPanel().Center(600, 320);
        error.EmptyState("calendar", "", out var errorText, isOnDark: true);
        root.CurrencyPanel(right: [TopPanelCurrency.Diamond]);
        return root.Add(new LiveEventsDialogView
        {
            closeButton = root.BackButton(),
            titlePlace = root.Child("TitlePlace").DockTop(0),
            list = list,
            upcomingEventsTitle = upcoming,
            endedEventsTitle = ended,
            errorOverlay = error,
            errorOverlayText = errorText,
            waiting = root.Spinner(120).Hidden().Object,
            tournamentsOfflineWarningView = offline,
        });

        Label Heading() => list.Text("", TextStyles.Title(36)).AutoSize(20).Top(660, 54).Hidden();
    }
}
