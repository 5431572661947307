/*
 * Keeps the selected tab, the open page and the badges of the main tab bar in step. Taps and
 * toggle signals lead to Navigate, which stores the request and starts OpenRequestedTabs unless
 * that loop is already running. While it runs, isNavigating stops stack changes from moving the
 * selection. Otherwise the selection follows the screen stack, and falls back to Home when the
 * stack is empty. Badges are recomputed from their sources whenever something could have changed
 * them.
 */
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

/// The bar with which the player opens the main pages. It stays active while it is hidden.
public sealed class MainTabBar : Component, IEmptyScreenStackListener
{
    /// <summary>
    /// The highest count shown as it is: 9 gives 9, but 10 gives "9+".
    /// </summary>
    public const int MAX_NOTIFICATION_NUMBER = 9;

    [Inject] readonly IScreensStackManager screensStackManager = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly Application application = null!;
    [Inject] readonly IReadOnlyList<IMainTabPage> pages = [];
    [Inject] readonly IReadOnlyList<IMainTabBadge> badgeSources = [];
    (MainTabBarButtonType Type, object? State)? requestedTab;
    /// <summary>
    /// True while OpenRequestedTabs runs. Pages open and close screens meanwhile, and those changes
    /// must not replace the tab the player has just chosen.
    /// </summary>
    bool isNavigating;

    public event Action<bool>? OnShownStateChanged;

    public required Tabs tabs { get; init; }
    public required Canvas myCanvas { get; init; }
    /// <summary>
    /// Indexed by the number of the tab type, so it needs an entry for each enum value, in that
    /// order.
    /// </summary>
    public required PanelNotificationController[] badges { get; init; }

    public MainTabBarButtonType ActiveTab { get => (MainTabBarButtonType)tabs.Chosen; private set => tabs.Chosen = (int)value; }

    /// True as soon as the kingdom has been opened for the first time since the game was started. Waiting popups aren't shown before.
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

    /// The drawing order of the main tab bar: above the opened page, but below dialogs.
    public int Place { set => myCanvas.Order = value; }

    /// <summary>
    /// Home needs no page, since it is reached by closing all screens.
    /// </summary>
    public bool HasPage(MainTabBarButtonType type) => type == MainTabBarButtonType.Home || Page(type) is not null;

    /// Opens a page. If another one is still being loaded, the latest request is executed afterwards.
    public void Navigate(MainTabBarButtonType type, object? state = null)
    {
        if (!HasPage(type)) return;
        ActiveTab = type;
        // Overwrites a request that is still waiting. A running loop picks this one up after its
        // current page, so a second loop must not be started.
        requestedTab = (type, state);
        if (!isNavigating) Loop.Begin(OpenRequestedTabs).Forget();
    }

    /// <summary>
    /// For each tab, asks its sources in ascending order and stops at the first active one. Without
    /// any, the default value has isActive false and the badge is cleared. An active count of 12
    /// shows "9+", 3 shows 3, and 0 shows the reward icon or an exclamation mark, depending on the
    /// type.
    /// </summary>
    public void AttemptPutNotificationOnAllTabs()
    {
        foreach (var type in Enum.GetValues<MainTabBarButtonType>())
        {
            var badge = badges[(int)type];
            switch (badgeSources.Where(reason => reason.Tab == type).OrderBy(reason => reason.Order)
                .Select(reason => reason.ShouldShowNotification()).FirstOrDefault(notification => notification.isActive))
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
        Listen(() => screensStackManager.OnPresentableScreensChanged += SelectTabOfOpenPage,
            () => screensStackManager.OnPresentableScreensChanged -= SelectTabOfOpenPage);
        Listen(() => screensStackManager.RegisterForEmptyStack(this), () => screensStackManager.UnregisterFromEmptyStack(this));
    }

    protected override void OnEnable()
    {
        // Subscribed in OnEnable, so the badges are also computed once at the end, to catch up
        // with changes from before.
        ListenWhileOn<RefreshMainTabBadgesSignal>(AttemptPutNotificationOnAllTabs);
        ListenWhileOn(() => application.FocusChanged += RefreshWhenBack, () => application.FocusChanged -= RefreshWhenBack);
        foreach (var badge in badgeSources)
            ListenWhileOn(() => badge.Changed += AttemptPutNotificationOnAllTabs, () => badge.Changed -= AttemptPutNotificationOnAllTabs);
        AttemptPutNotificationOnAllTabs();
    }

    protected override void OnStart() => DidColdStartHappen = true;

    void OnItemClick(MainTabBarButtonType type)
    {
        // Navigate selects the tab before its page has loaded, so a repeated tap during loading
        // ends here too.
        if (type == ActiveTab) return;
        // Must come before Navigate, which changes ActiveTab.
        if (ActiveTab == MainTabBarButtonType.Home) signals.TryFireEmpty<HomeScreenLeftSignal>();
        Navigate(type);
    }

    /// Selects the tab of the main tab bar whose page is the topmost open one, since a page can have covered another one. `screens` is the number of open
    /// screens.
    void SelectTabOfOpenPage(int screens)
    {
        if (isNavigating) return;
        // Goes from the highest index down to 0. With a dialog above the shop page, the dialog
        // matches no page and the shop tab is selected. If nothing matches, the selection stays.
        var open = Enumerable.Range(0, screens).Reverse().Select(index => screensStackManager.GetScreenAt(index).Name);
        if (open.Select(name => pages.FirstOrDefault(page => page.SceneName == name)).FirstOrDefault(page => page is not null) is { } top) ActiveTab = top.Tab;
    }

    void Follow(ToggleMainTabBarSignal signal)
    {
        // A hidden bar ignores the signal unless the signal asks otherwise.
        if (!IsShown && !signal.shouldIgnoreInvisibility) return;
        // Without navigation, only the selection moves and no page is opened.
        if (signal.shouldNavigate) Navigate(signal.type, signal.state);
        else if (!isNavigating && HasPage(signal.type)) ActiveTab = signal.type;
    }

    async Task OpenRequestedTabs()
    {
        isNavigating = true;
        try
        {
            while (requestedTab is var (type, state))
            {
                // Cleared before the wait, so that a request made during loading survives for the
                // next round. Of several made meanwhile, only the last is opened.
                requestedTab = null;
                if (Page(type) is { } page) await page.Open(state);
                else screensStackManager.CloseAllScreens();
            }
        }
        finally
        {
            (isNavigating, requestedTab) = (false, null);
            if (screensStackManager.IsEmpty) ActiveTab = MainTabBarButtonType.Home;      // loading the page has failed
            // The bar may have been switched off while the page was loading.
            if (IsOn) AttemptPutNotificationOnAllTabs();
        }
    }

    void RefreshWhenBack(bool hasFocus)
    {
        if (hasFocus) AttemptPutNotificationOnAllTabs();
    }

    IMainTabPage? Page(MainTabBarButtonType type) => pages.FirstOrDefault(page => page.Tab == type);
}
