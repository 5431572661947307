namespace Game.Screens.Controllers;

/// The payload of screens that need no data.
public readonly record struct VoidPayload;
