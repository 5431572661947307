namespace Game.Arena;

/// What a battle does to somebody's score; a loss is below 0.
public readonly record struct ScoreStats(int winScoreDelta, int loseScoreDelta);
