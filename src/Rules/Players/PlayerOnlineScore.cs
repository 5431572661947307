namespace Game.Players;

/// A number by which others compare themselves with the player.
public sealed record PlayerOnlineScore(string name, int score);
