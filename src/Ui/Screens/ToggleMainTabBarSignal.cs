namespace Game.Screens;

/// Opens a page of the main tab bar, or only selects its tab if shouldNavigate is false. `state` determines what the page shows.
public readonly record struct ToggleMainTabBarSignal(
    MainTabBarButtonType type, object? state = null, bool shouldIgnoreInvisibility = false, bool shouldNavigate = true);

/// Fired when the player has selected another tab than that of the kingdom.
public readonly record struct HomeScreenLeftSignal;

/// Fired when something has changed that the badges of the main tab bar depend on.
public readonly record struct RefreshMainTabBadgesSignal;
