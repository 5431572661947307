using Game.Characters;

namespace Game.Arena;

/// Whom the arenas help for a while: a faction, or some heroes and dragons.
public sealed record SeasonalArenaStatusConfigDTO
{
    /// Timestamps.
    public long startTime { get; init; }
    public long endTime { get; init; }

    public CharacterFaction? heroFaction { get; init; }
    public IReadOnlyList<int> specificHeroIds { get; init; } = [];
    public IReadOnlyList<int> specificDragonIds { get; init; } = [];
}
