namespace Game.Screens;

/// A page to which the main tab bar leads.
public interface IMainTabPage
{
    MainTabBarButtonType Tab { get; }

    Task Open(object? state);
}
