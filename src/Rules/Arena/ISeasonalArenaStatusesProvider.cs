using Game.Characters;
using Game.Characters.Statuses;

namespace Game.Arena;

/// The seasonal bonuses in the arenas, now or at another time.
public interface ISeasonalArenaStatusesProvider
{
    /// The season that is running now. Null if there is none.
    SeasonalArenaStatusConfigDTO? ActiveConfig => null;

    CharacterStatusBaseData? GetStatusForCharacter(ICharacter character, DateTime? atTime = null);
    SeasonalArenaStatusType? GetSeasonalArenaStatusType(ICharacter character, DateTime? atTime = null);
}
