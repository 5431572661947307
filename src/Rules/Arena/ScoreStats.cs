namespace Game.Arena;

/// The change of the player's arena score after a victory or a defeat. A loss is negative.
public readonly record struct ScoreStats(int winScoreDelta, int loseScoreDelta);
