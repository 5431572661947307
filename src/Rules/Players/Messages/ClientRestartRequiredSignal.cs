namespace Game.Players.Messages;

/// The server has changed so much that the game must start anew.
public readonly record struct ClientRestartRequiredSignal;
