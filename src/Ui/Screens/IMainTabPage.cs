namespace Game.Screens;

/// A page to which the main tab bar leads.
public interface IMainTabPage
{
    MainTabBarButtonType Tab { get; }

    /// By which its screen is known on the stack.
    string SceneName { get; }

    /// Closes all other screens.
    Task Open(object? state);
}
