namespace Game.Arena;

/// By how much an arena battle changes a player's score if he wins, and if he loses. A loss of score is negative.
public readonly record struct ScoreStats(int winScoreDelta, int loseScoreDelta);
