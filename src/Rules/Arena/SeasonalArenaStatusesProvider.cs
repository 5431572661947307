/*
 * Finds the seasonal bonus of a character at a given time. ConfigAt picks the season from the
 * periods held by the data manager, and the data object then matches the character against it.
 */
using Game.Characters;
using Game.Characters.Statuses;
using Infrastructure.Clocks;

namespace Game.Arena;

public sealed class SeasonalArenaStatusesProvider(SeasonalArenaStatusesDataObject statusesData,
    ISeasonalStatusDataManager seasonalStatusDataManager, ITimeProvider clock)
    : ISeasonalArenaStatusesProvider
{
    /// The seasonal bonuses that the server sent last, used while it can't be reached.
    IReadOnlyList<SeasonalArenaStatusConfigDTO> lastKnown = [];

    public SeasonalArenaStatusConfigDTO? ActiveConfig => ConfigAt(clock.Now);

    /// <summary>
    /// Without a time, the current one is used.
    /// </summary>
    public CharacterStatusBaseData? GetStatusForCharacter(ICharacter character, DateTime? atTime) => Find(character, atTime).Status;
    public SeasonalArenaStatusType? GetSeasonalArenaStatusType(ICharacter character, DateTime? atTime)
        => Find(character, atTime) is { Status: not null, Type: var type } ? type : null;

    SeasonalArenaStatusConfigDTO? ConfigAt(DateTime time)
    {
        // An empty list doesn't replace the known periods, because the data manager also sets one
        // when a request fails.
        if (seasonalStatusDataManager.Configs is { Count: > 0 } configs) lastKnown = configs;
        var timestamp = time.toRoundedTimestamp();
        // The end is exclusive: a period from 1000 to 2000 covers 1999 but not 2000. If periods
        // overlap, the first in the list wins.
        return lastKnown.FirstOrDefault(period => period.startTime <= timestamp && timestamp < period.endTime);
    }

    (CharacterStatusBaseData? Status, SeasonalArenaStatusType Type) Find(ICharacter character, DateTime? atTime) =>
        ConfigAt(atTime ?? clock.Now) is { } season ? statusesData.Find(season, character) : default;
}
