using Game.Characters;
using Game.Characters.Statuses;

namespace Game.Arena;

/// What helps some heroes in this season of the arenas, or in that of another time.
public interface ISeasonalArenaStatusesProvider
{
    /// What runs now.
    SeasonalArenaStatusConfigDTO? ActiveConfig => null;

    CharacterStatusBaseData? GetStatusForCharacter(ICharacter character, DateTime? atTime = null);
    SeasonalArenaStatusType? GetSeasonalArenaStatusType(ICharacter character, DateTime? atTime = null);
}
