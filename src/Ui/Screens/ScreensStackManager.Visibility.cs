using Game.Bars;
using Game.Currencies;

namespace Game.Screens;

/// The part of the screen stack that determines which screens, bars and panels are visible.
partial class ScreensStackManager
{
    readonly List<IEmptyScreenStackListener> emptyScreenStackListeners = [];
    MainTabBar? mainTabBar;
    TopPanel? topPanel;
    TopPanelController? defaultTopPanelController;
    int announcedScreens;

    public bool IsScreenAboutToShow => announcedScreens > 0;
    public bool HasFullScreenInStack => screensStack.Exists(entry => entry.Screen.IsFullScreen);
    public bool HasNonTransientFullScreenInStack => FindCover() >= 0;

    /// True if the main tab bar is visible. False while the kingdom is deactivated.
    public bool IsMainTabBarShown => mainTabBar is { IsOn: true, IsShown: true };

    public void SetMainTabBar(MainTabBar? tabBar) => mainTabBar = tabBar;
    public void RegisterForEmptyStack(IEmptyScreenStackListener listener) => emptyScreenStackListeners.Add(listener);
    public void UnregisterFromEmptyStack(IEmptyScreenStackListener listener) => emptyScreenStackListeners.Remove(listener);

    public void SetTopPanel(TopPanel panel, TopPanelController defaultController)
    {
        (topPanel, defaultTopPanelController) = (panel, defaultController);
        RefreshTopPanel();
    }

    public void ForgetTopPanel(TopPanel panel)
    {
        if (topPanel == panel) (topPanel, defaultTopPanelController) = (null, null);
    }

    /// Places the top panel directly above the screen whose currencies it shows, so that dialogs cover it.
    public void RefreshTopPanel()
    {
        if (topPanel is null || (IsEmpty && IsScreenAboutToShow)) return;
        var coverIndex = FindCover();
        var owner = screensStack.Skip(coverIndex).LastOrDefault(entry => entry.TopPanelController is not null);
        var controller = owner?.TopPanelController ?? (coverIndex < 0 ? defaultTopPanelController : null);
        topPanel.Show(controller?.State ?? TopPanelState.Empty, (owner?.HighestSortingIndex + SORTING_INDEX_STEP ?? STARTING_BASE_SORTING_INDEX) - 1);
    }

    public IDisposable AnnounceScreen()
    {
        announcedScreens++;
        return new ScreenShowScope(() =>
        {
            if (--announcedScreens == 0 && IsEmpty) AnnounceEmptyStack();      // loading the screen has failed
        });
    }

    void AnnounceEmptyStack()
    {
        if (!IsScreenAboutToShow) loop.Begin(NotifyIfStillEmpty);
    }

    async Task NotifyIfStillEmpty()
    {
        await loop.Next();
        if (!IsEmpty || IsScreenAboutToShow) return;
        RefreshMainTabBar(mayAppear: true);
        RefreshTopPanel();
        foreach (var listener in emptyScreenStackListeners.ToArray())
            if (IsEmpty) listener.OnNoScreensDisplayed();
    }

    /// Places the main tab bar directly above the last full screen, so that dialogs cover it, or hides it if an open screen requires that. If `mayAppear` is
    /// false, a hidden bar stays hidden.
    void RefreshMainTabBar(bool mayAppear)
    {
        if (mainTabBar is null) return;
        var isHidden = screensStack.Exists(entry => entry.Screen.ShouldHideMainTabBar);
        mainTabBar.IsShown = !isHidden && (mayAppear || mainTabBar.IsShown);
        mainTabBar.Place = (screensStack.ElementAtOrDefault(FindCover())?.HighestSortingIndex + SORTING_INDEX_STEP ?? STARTING_BASE_SORTING_INDEX) - 1;
    }

    int FindCover() => screensStack.FindLastIndex(entry => entry.Screen is { IsFullScreen: true, IsTransientPopup: false });

    /// Hides the screens below the topmost full screen. Those that contain this screen or a higher one as a child stay visible.
    void RefreshOcclusion()
    {
        var coverIndex = FindCover();
        for (var i = 0; i < screensStack.Count; i++)
        {
            var screen = screensStack[i].Screen;
            screen.SetOccluded(i < coverIndex && !screensStack.Skip(coverIndex).Any(above => above.Screen.IsInside(screen)));
        }
    }
}
