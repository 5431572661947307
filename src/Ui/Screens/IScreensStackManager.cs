using Game.Bars;

namespace Game.Screens;

/// All screens and dialogs that are open, the topmost last. Nothing else shows or hides them.
public interface IScreensStackManager
{
    /// After a change, how many there are.
    event Action<int>? OnPresentableScreensChanged;

    bool IsEmpty { get; }
    int ScreenCount { get; }
    PresentableScreen? TopScreen { get; }

    /// A full one is open that is more than a passing popup.
    bool HasNonTransientFullScreenInStack { get; }
    bool HasFullScreenInStack { get; }

    /// Somebody is loading a screen, to open it.
    bool IsScreenAboutToShow { get; }

    /// Whoever puts whole scenes to sleep and wakes them again says so: their screens stay open.
    bool IsSceneManagerDeactivatingObjects { get; set; }
    bool IsSceneManagerReActivatingObjects { get; set; }
    bool IsApplicationQuitting { get; }

    /// The wall at home is there to leave a page by.
    bool IsMainTabBarShown { get; }

    PresentableScreen GetScreenAt(int index);
    bool HasEntriesInStack(PresentableScreen screen);

    void PresentScreen(PresentableScreen screen, object? state = null);

    /// Before an open screen learns what to show over itself: what it shows now comes back when that closes.
    void KeepState(PresentableScreen screen);

    /// Closes all that stands in it, too.
    void CloseScreen(PresentableScreen screen);

    /// Or only those of one scene.
    void CloseAllScreens(string? sceneName = null);

    /// In a screen that is open: shares its focus, and closes with it.
    void PresentSubScreen(PresentableScreen parent, PresentableScreen screen, object? state = null);
    void PresentSubScreenOnce(PresentableScreen parent, PresentableScreen screen, object? state = null);
    void CloseSubScreen(PresentableScreen parent, PresentableScreen screen);

    void HandleBackPressed();

    /// A list of choices goes before the screen over which it lies.
    bool TryCloseChoice();

    /// Until it is disposed, an empty stack is no reason to lead the player home.
    IDisposable AnnounceScreen();

    void RegisterForEmptyStack(IEmptyScreenStackListener listener);
    void UnregisterFromEmptyStack(IEmptyScreenStackListener listener);

    /// The one at home; null when home is gone.
    void SetMainTabBar(MainTabBar? tabBar);

    /// The one that the player sees, with what it shows while no screen has a wish.
    void SetTopPanel(TopPanel panel, TopPanelController defaultController);

    /// Nothing happens if another one has taken its place.
    void ForgetTopPanel(TopPanel panel);

    /// A screen wants something else in it.
    void RefreshTopPanel();
}
