using Game.Arena;

namespace Game.TowersArena;

/// How the player stands in the raids arena.
public interface ITowersArenaStatsService
{
    /// None before the first cycle.
    TierType? CurrentTierType { get; }
}
