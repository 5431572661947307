namespace Game.Players.Messages;

/// Fired when the game must be restarted, because the server has changed something.
public readonly record struct ClientRestartRequiredSignal;
