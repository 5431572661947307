using Game.Characters;
using Game.Characters.Statuses;
using Infrastructure.Content;

namespace Game.Arena;

/// What the favourites of a season get in both arenas. Without a status, its rule is off.
[Table("arena/seasonal-statuses.json")]
public sealed class SeasonalArenaStatusesDataObject
{
    public CharacterStatusBaseData? heroFactionStatus { get; init; }
    public CharacterStatusBaseData? dragonFactionStatus { get; init; }
    public CharacterStatusBaseData? specificHeroesStatus { get; init; }
    public CharacterStatusBaseData? specificDragonsStatus { get; init; }

    /// Somebody who is named gets more than for his faction.
    public (CharacterStatusBaseData? Status, SeasonalArenaStatusType Type) Find(SeasonalArenaStatusConfigDTO season, ICharacter character)
    {
        var (named, status, faction, factionStatus) = character.IsDragon
            ? (season.specificDragonIds, specificDragonsStatus,
                season.hasDragonFaction ? season.dragonFaction : default(CharacterFaction?), dragonFactionStatus)
            : (season.specificHeroIds, specificHeroesStatus, season.hasHeroFaction ? season.heroFaction : default(CharacterFaction?), heroFactionStatus);
        if (status != null && named?.Contains(character.BaseId) == true) return (status, SeasonalArenaStatusType.Specific);
        return character.Faction == faction ? (factionStatus, SeasonalArenaStatusType.Faction) : default;
    }
}
