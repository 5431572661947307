namespace Game.Arena;

/// How the player stands in the arena.
public interface IRuzOriStatsService
{
    int Score => 0;

    /// None before the first cycle.
    TierType? CurrentTierType => null;

    /// Between two cycles nothing that happens in the arena counts.
    bool IsCycleRunning => false;
}

public readonly record struct RuzOriScoreChangedSignal(int newScore);
