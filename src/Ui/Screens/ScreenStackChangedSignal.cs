namespace Game.Screens;

/// The count doesn't include sub-screens.
public readonly record struct ScreenStackChangedSignal(int ScreenCount);
