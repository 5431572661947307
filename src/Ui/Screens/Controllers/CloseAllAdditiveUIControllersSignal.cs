namespace Game.Screens.Controllers;

/// Every screen that has a controller shall close.
public readonly record struct CloseAllAdditiveUIControllersSignal;
