using Game.Characters;
using Infrastructure.Cloud;

namespace Game.Arena;

/// A period with seasonal bonuses in the arenas, with the server's field names.
public sealed record SeasonalArenaStatusConfigDTO
{
    /// The start of the period in which some heroes or factions get a bonus in the arena, as a timestamp. endTime is the first moment after it.
    public long startTime { get; init; }
    public long endTime { get; init; }

    public bool hasHeroFaction { get; init; }
    public CharacterFaction heroFaction { get; init; }
    public bool hasDragonFaction { get; init; }
    public CharacterFaction dragonFaction { get; init; }
    public IReadOnlyList<int>? specificHeroIds { get; init; }
    public IReadOnlyList<int>? specificDragonIds { get; init; }

    public static SeasonalArenaStatusConfigDTO Of(SeasonalArenaBonuses bonuses) =>
        new()
        {
            hasHeroFaction = true,
            heroFaction = (CharacterFaction)bonuses.Faction,
            specificHeroIds = bonuses.Heroes,
            specificDragonIds = bonuses.Dragons
        };
}
