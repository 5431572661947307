namespace Game.Screens;

/// Something else is about to be seen.
public readonly record struct CloseAllTooltipsSignal;
