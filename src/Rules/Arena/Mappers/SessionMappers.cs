using Infrastructure.Clocks;
using Infrastructure.Mapping;

namespace Game.Arena.Mappers;

/// Creates the model of an arena's cycles and the player's score from the server's data. Cycles are sorted by their start.
sealed class InitSessionDTOToSessionInitModelMapper(IModelMapper mapper, ArenaRules rules)
    : AbstractMapper<InitSessionDto, SessionInitModel>(mapper, allowNulls: false)
{
    protected override SessionInitModel DoMapping(InitSessionDto source) => new(
        [.. (source.events ?? []).Select(rules.CycleMapper.Map).OrderBy(cycle => cycle.StartDate)], source.player?.score
            ?? 0, source.player?.cycleStartScore ?? 0)
    {
        CycleStartTierId = source.player?.cycleStartTierId ?? 0,
    };
}

sealed class RuzOriEventDTOToEventModelMapper(IModelMapper mapper, ArenaRules rules) : AbstractMapper<EventDto, EventModel>(mapper, allowNulls: false)
{
    /// Rounds milliseconds down to whole seconds.
    public static long RoundMilliseconds(long unixTime) => unixTime / 1000 * 1000;

    protected override EventModel DoMapping(EventDto source) =>
        new(RoundMilliseconds(source.startDate).localTimeFromTimestamp(),
            RoundMilliseconds(source.endDate).localTimeFromTimestamp(), rules.Tiers.TierModels, source.id)
        {
            CycleNumber = source.cycleNumber,
            DailyClasses = source.dailyClasses ?? [],
        };
}
