using Game.Bars;

namespace Game.Screens;

/// Manages the stack of all open screens and dialogs. They must only be shown and hidden through it.
public interface IScreensStackManager
{
    /// Raised after each change of the screen stack, with the number of open screens.
    event Action<int>? OnPresentableScreensChanged;

    bool IsEmpty { get; }
    int ScreenCount { get; }
    PresentableScreen? TopScreen { get; }

    /// True if a full screen is open. Popups that leave the focus to the screen behind them don't count.
    bool HasNonTransientFullScreenInStack { get; }
    bool HasFullScreenInStack { get; }

    /// True while a screen is being loaded to be shown.
    bool IsScreenAboutToShow { get; }

    /// Set while whole scenes are deactivated or activated, so that their screens stay open.
    bool IsSceneManagerDeactivatingObjects { get; set; }
    bool IsSceneManagerReActivatingObjects { get; set; }
    bool IsApplicationQuitting { get; }

    /// True if the player can leave the current page with the main tab bar.
    bool IsMainTabBarShown { get; }

    PresentableScreen GetScreenAt(int index);
    bool HasEntriesInStack(PresentableScreen screen);

    void PresentScreen(PresentableScreen screen, object? state = null);

    /// Call it before an open screen shows other content on top of itself. The screen's current state is restored when the other content is closed.
    void KeepState(PresentableScreen screen);

    /// Closes a screen and its sub-screens.
    void CloseScreen(PresentableScreen screen);

    /// Closes all screens. With a scene name, only closes screens of that scene.
    void CloseAllScreens(string? sceneName = null);

    /// Shows a screen as a part of another one. They have a common focus and are closed together.
    void PresentSubScreen(PresentableScreen parent, PresentableScreen screen, object? state = null);
    void PresentSubScreenOnce(PresentableScreen parent, PresentableScreen screen, object? state = null);
    void CloseSubScreen(PresentableScreen parent, PresentableScreen screen);

    void HandleBackPressed();

    /// Closes an open drop-down list or similar overlay of the top screen. False if there is none.
    bool TryCloseChoice();

    /// Announces that another screen is about to open. Until the result is disposed, the player doesn't count as being back in the kingdom, even if no screen
    /// is open.
    IDisposable AnnounceScreen();

    void RegisterForEmptyStack(IEmptyScreenStackListener listener);
    void UnregisterFromEmptyStack(IEmptyScreenStackListener listener);

    /// Sets the main tab bar. Called with null when the kingdom is unloaded.
    void SetMainTabBar(MainTabBar? tabBar);

    /// Sets the visible top panel, and the controller that is used while no screen has its own.
    void SetTopPanel(TopPanel panel, TopPanelController defaultController);

    /// Removes the top panel. Does nothing if another one was set meanwhile.
    void ForgetTopPanel(TopPanel panel);

    /// Updates the top panel. Call it when the currencies that a screen wants to show have changed.
    void RefreshTopPanel();
}
