namespace Game.Players;

/// A score of the player that is sent to the server, such as the power of all his heroes and dragons.
public sealed record PlayerOnlineScore(string name, int score);
