namespace Game.Screens;

/// Closes all tooltips, because something else is about to be shown.
public readonly record struct CloseAllTooltipsSignal;
