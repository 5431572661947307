namespace Game.Screens;

/// A page that can be opened with the main tab bar.
public interface IMainTabPage
{
    MainTabBarButtonType Tab { get; }

    /// The scene name by which the page is recognized on the screen stack.
    string SceneName { get; }

    /// Opens this page of the main tab bar and closes all other screens. `state` is the state to restore on the page, such as its selected tab. Null for the
    /// default one.
    Task Open(object? state);
}
