namespace Game.Screens.Controllers;

/// For screens that need nothing to show themselves.
public readonly record struct VoidPayload;
