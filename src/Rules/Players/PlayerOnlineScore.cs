namespace Game.Players;

/// A named score of the player that is sent to the server.
public sealed record PlayerOnlineScore(string name, int score);
