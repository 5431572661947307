namespace Game.Screens;

/// A page to which the main tab bar leads. A tower without one says that it is still to come.
public interface IMainTabPage
{
    MainTabBarButtonType Tab { get; }

    /// Closes all other screens.
    Task Open(object? state);
}
