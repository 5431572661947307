namespace Game.Screens;

/// Fired when the open screens have changed. The count doesn't include sub-screens.
public readonly record struct ScreenStackChangedSignal(int ScreenCount);
