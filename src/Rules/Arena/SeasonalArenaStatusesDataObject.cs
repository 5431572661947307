using Game.Characters;
using Game.Characters.Statuses;
using Infrastructure.Content;

namespace Game.Arena;

/// The bonuses that heroes and dragons get in both arenas if the current season favours them or their faction. A missing status disables the bonus.
[Table("arena/seasonal-statuses.json")]
public sealed class SeasonalArenaStatusesDataObject
{
    public CharacterStatusBaseData? heroFactionStatus { get; init; }
    public CharacterStatusBaseData? dragonFactionStatus { get; init; }
    public CharacterStatusBaseData? specificHeroesStatus { get; init; }
    public CharacterStatusBaseData? specificDragonsStatus { get; init; }

    /// The bonus for a character. A bonus for certain heroes takes precedence over that for their faction.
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
