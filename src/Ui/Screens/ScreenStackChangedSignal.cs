namespace Game.Screens;

/// Without counting the panels inside of screens.
public readonly record struct ScreenStackChangedSignal(int ScreenCount);
