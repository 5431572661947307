namespace Game.Screens;

/// Somebody leads the player to one of the main pages; the state tells the page what to show.
public readonly record struct ToggleMainTabBarSignal(MainTabBarButtonType type, object? state = null);
