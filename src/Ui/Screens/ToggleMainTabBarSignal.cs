namespace Game.Screens;

/// Somebody leads the player to one of the main pages, or only raises its tower. The state tells the page what to show.
public readonly record struct ToggleMainTabBarSignal(
    MainTabBarButtonType type, object? state = null, bool shouldIgnoreInvisibility = false, bool shouldNavigate = true);

/// The player has tapped another tower than that of home.
public readonly record struct HomeScreenLeftSignal;

/// Whatever the towers' badges depend on may have changed.
public readonly record struct RefreshMainTabBadgesSignal;
