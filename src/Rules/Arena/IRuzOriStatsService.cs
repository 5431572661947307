namespace Game.Arena;

/// How the player stands in the arena.
public interface IRuzOriStatsService
{
    int Score => 0;
}

public readonly record struct RuzOriScoreChangedSignal(int newScore);
