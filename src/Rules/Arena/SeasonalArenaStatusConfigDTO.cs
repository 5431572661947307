using Game.Characters;
using Infrastructure.Cloud;

namespace Game.Arena;

/// Whom the arenas help for a while, by the names that the server gives it.
public sealed record SeasonalArenaStatusConfigDTO
{
    /// Timestamps; at the end it is over.
    public long startTime { get; init; }
    public long endTime { get; init; }

    public bool hasHeroFaction { get; init; }
    public CharacterFaction heroFaction { get; init; }
    public bool hasDragonFaction { get; init; }
    public CharacterFaction dragonFaction { get; init; }
    public IReadOnlyList<int>? specificHeroIds { get; init; }
    public IReadOnlyList<int>? specificDragonIds { get; init; }

    public static SeasonalArenaStatusConfigDTO Of(SeasonFavorites favorites) =>
        new()
        {
            hasHeroFaction = true,
            heroFaction = (CharacterFaction)favorites.Faction,
            specificHeroIds = favorites.Heroes,
            specificDragonIds = favorites.Dragons
        };
}
