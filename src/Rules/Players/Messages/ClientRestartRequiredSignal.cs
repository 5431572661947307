namespace Game.Players.Messages;

/// Sent by the server when the game must be restarted because of its changes.
public readonly record struct ClientRestartRequiredSignal;
