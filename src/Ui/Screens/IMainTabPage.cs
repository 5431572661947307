namespace Game.Screens;

/// A page to which the main tab bar leads.
public interface IMainTabPage
{
    MainTabBarButtonType Tab { get; }

    /// Closes all other screens.
    Task Open(object? state);
}
