namespace Game.Screens.Controllers;

/// Closes all screens that are managed by a controller.
public readonly record struct CloseAllAdditiveUIControllersSignal;
