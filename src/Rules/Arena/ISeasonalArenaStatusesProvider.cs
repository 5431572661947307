using Game.Characters;
using Game.Characters.Statuses;

namespace Game.Arena;

/// The bonuses that some heroes and dragons get in the arenas for a season, now or at another time.
public interface ISeasonalArenaStatusesProvider
{
    /// The season that is running now, in which certain heroes get a bonus in the arena. Null if there is none.
    SeasonalArenaStatusConfigDTO? ActiveConfig => null;

    CharacterStatusBaseData? GetStatusForCharacter(ICharacter character, DateTime? atTime = null);
    SeasonalArenaStatusType? GetSeasonalArenaStatusType(ICharacter character, DateTime? atTime = null);
}
