using Engine;
using Engine.Drawing;
using Game.Kit;
using Game.Widgets.Badges;
using Infrastructure.Device;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Screens;

/// Leads from home to the main pages. It stays active while it can't be seen.
public sealed class MainTabBar : Component, IEmptyScreenStackListener
{
    public const int MAX_NOTIFICATION_NUMBER = 9;

    [Inject] readonly IScreensStackManager screensStackManager = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly Application application = null!;
    [Inject] readonly IReadOnlyList<IMainTabPage> pages = [];
    [Inject] readonly IReadOnlyList<IMainTabBadge> reasons = [];
    (MainTabBarButtonType Type, object? State)? wish;
    bool isNavigating;

    public event Action<bool>? OnShownStateChanged;

    public required Tabs tabs { get; init; }
    public required Canvas myCanvas { get; init; }
    public required PanelNotificationController[] badges { get; init; }

    public MainTabBarButtonType ActiveTab { get => (MainTabBarButtonType)tabs.Chosen; private set => tabs.Chosen = (int)value; }

    /// The home stands, and what has waited for it may open.
    public bool DidColdStartHappen { get; private set; }

    public bool IsShown
    {
        get => myCanvas.Visible;
        set
        {
            if (IsShown == value) return;
            myCanvas.Visible = value;
            OnShownStateChanged?.Invoke(value);
        }
    }

    /// Above the page to which it led, below all else.
    public int Place { set => myCanvas.Order = value; }

    public bool HasPage(MainTabBarButtonType type) => type == MainTabBarButtonType.Home || Page(type) is not null;

    /// While one page is on its way, the last wish waits for it: pages never overtake each other.
    public void Navigate(MainTabBarButtonType type, object? state = null)
    {
        if (!HasPage(type)) return;
        ActiveTab = type;
        wish = (type, state);
        if (!isNavigating) Loop.Begin(FollowWishes).Forget();
    }

    public void AttemptPutNotificationOnAllTabs()
    {
        foreach (var type in Enum.GetValues<MainTabBarButtonType>())
        {
            var badge = badges[(int)type];
            switch (reasons.Where(reason => reason.Tab == type).OrderBy(reason => reason.Order)
                .Select(reason => reason.ShouldShowNotification()).FirstOrDefault(sign => sign.isActive))
            {
                case { isActive: false }: badge.DisableAll(); break;
                case { count: > MAX_NOTIFICATION_NUMBER }: badge.SetNumberedNotification($"{MAX_NOTIFICATION_NUMBER}+"); break;
                case { count: >= 1 and var count }: badge.SetNumberedNotification(count); break;
                case { type: NotificationType.Reward }: badge.ShowRewardNotification(true); break;
                default: badge.SetExclamationNotification(); break;
            }
        }
    }

    public void OnNoScreensDisplayed()
    {
        if (!isNavigating) ActiveTab = MainTabBarButtonType.Home;
        AttemptPutNotificationOnAllTabs();
    }

    protected override void OnCreate()
    {
        ActiveTab = MainTabBarButtonType.Home;
        tabs.Tapped = tab => OnItemClick((MainTabBarButtonType)tab);
        Listen<ToggleMainTabBarSignal>(Follow);
        Listen(() => screensStackManager.SetMainTabBar(this), () => screensStackManager.SetMainTabBar(null));
        Listen(() => screensStackManager.OnPresentableScreensChanged += RaiseTowerOfOpenPage,
            () => screensStackManager.OnPresentableScreensChanged -= RaiseTowerOfOpenPage);
        Listen(() => screensStackManager.RegisterForEmptyStack(this), () => screensStackManager.UnregisterFromEmptyStack(this));
    }

    protected override void OnEnable()
    {
        ListenWhileOn<RefreshMainTabBadgesSignal>(AttemptPutNotificationOnAllTabs);
        ListenWhileOn(() => application.FocusChanged += RefreshWhenBack, () => application.FocusChanged -= RefreshWhenBack);
        foreach (var reason in reasons)
            ListenWhileOn(() => reason.Changed += AttemptPutNotificationOnAllTabs, () => reason.Changed -= AttemptPutNotificationOnAllTabs);
        AttemptPutNotificationOnAllTabs();
    }

    protected override void OnStart() => DidColdStartHappen = true;

    void OnItemClick(MainTabBarButtonType type)
    {
        if (type == ActiveTab) return;
        if (ActiveTab == MainTabBarButtonType.Home) signals.TryFireEmpty<HomeScreenLeftSignal>();
        Navigate(type);
    }

    /// One may have lain over another, as the shop over the quests.
    void RaiseTowerOfOpenPage(int screens)
    {
        if (isNavigating) return;
        var open = Enumerable.Range(0, screens).Reverse().Select(place => screensStackManager.GetScreenAt(place).Name);
        if (open.Select(name => pages.FirstOrDefault(page => page.SceneName == name)).FirstOrDefault(page => page is not null) is { } top) ActiveTab = top.Tab;
    }

    void Follow(ToggleMainTabBarSignal signal)
    {
        if (!IsShown && !signal.shouldIgnoreInvisibility) return;
        if (signal.shouldNavigate) Navigate(signal.type, signal.state);
        else if (!isNavigating && HasPage(signal.type)) ActiveTab = signal.type;
    }

    async Task FollowWishes()
    {
        isNavigating = true;
        try
        {
            while (wish is var (type, state))
            {
                wish = null;
                if (Page(type) is { } page) await page.Open(state);
                else screensStackManager.CloseAllScreens();
            }
        }
        finally
        {
            (isNavigating, wish) = (false, null);
            if (screensStackManager.IsEmpty) ActiveTab = MainTabBarButtonType.Home;      // the page never came
            if (IsOn) AttemptPutNotificationOnAllTabs();
        }
    }

    void RefreshWhenBack(bool hasFocus)
    {
        if (hasFocus) AttemptPutNotificationOnAllTabs();
    }

    IMainTabPage? Page(MainTabBarButtonType type) => pages.FirstOrDefault(page => page.Tab == type);
}
