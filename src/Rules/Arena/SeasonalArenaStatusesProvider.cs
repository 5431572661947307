using Game.Characters;
using Game.Characters.Statuses;
using Infrastructure.Clocks;

namespace Game.Arena;

/// Somebody who is named gets more than for his faction.
public sealed class SeasonalArenaStatusesProvider(SeasonalArenaStatusesDataObject statusesData, ISeasonalStatusDataManager seasonalStatusDataManager, ITimeProvider clock)
    : ISeasonalArenaStatusesProvider
{
    public SeasonalArenaStatusConfigDTO? ActiveConfig => ConfigAt(clock.Now);

    public CharacterStatusBaseData? GetStatusForCharacter(ICharacter character, DateTime? atTime) => Find(character, atTime).Status;
    public SeasonalArenaStatusType? GetSeasonalArenaStatusType(ICharacter character, DateTime? atTime) => Find(character, atTime) is { Status: not null, Type: var type } ? type : null;

    SeasonalArenaStatusConfigDTO? ConfigAt(DateTime time)
    {
        var timestamp = time.toRoundedTimestamp();
        return seasonalStatusDataManager.Configs?.FirstOrDefault(period => period.startTime <= timestamp && timestamp < period.endTime);
    }

    (CharacterStatusBaseData? Status, SeasonalArenaStatusType Type) Find(ICharacter character, DateTime? atTime)
    {
        if (ConfigAt(atTime ?? clock.Now) is not { } season) return default;
        var (named, status, faction, factionStatus) = character.IsDragon
            ? (season.specificDragonIds, statusesData.specificDragonsStatus, season.hasDragonFaction ? season.dragonFaction : default(CharacterFaction?), statusesData.dragonFactionStatus)
            : (season.specificHeroIds, statusesData.specificHeroesStatus, season.hasHeroFaction ? season.heroFaction : default(CharacterFaction?), statusesData.heroFactionStatus);
        if (status != null && named?.Contains(character.BaseId) == true) return (status, SeasonalArenaStatusType.Specific);
        return character.Faction == faction ? (factionStatus, SeasonalArenaStatusType.Faction) : default;
    }
}
