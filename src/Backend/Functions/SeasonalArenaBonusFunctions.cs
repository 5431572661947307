using Backend.Arenas;
using Infrastructure.Cloud;

namespace Backend.Functions;

/// Tells the game which faction, heroes and dragons have an advantage in the main arena and the raids arena. They change every two weeks.
sealed class SeasonalArenaBonusFunctions(ISimulatedPlayersContent content)
{
    /// The factions, heroes and dragons that get a bonus in both arenas, for four periods of two weeks: the last one, the running one and the next two.
    [Function("seasons-getStatusesConfigs", SkipsSimulation = true)]
    public object GetStatusesConfigs(Call call)
    {
        var running = Seasons.PeriodAt(call.Now);
        return Enumerable.Range(running - 1, 4).Where(period => period >= 0).Select(Describe);
    }

    object Describe(int period)
    {
        var bonuses = content.FavoritesOf(period);
        return new
        {
            startTime = Seasons.StartOf(period),
            endTime = Seasons.StartOf(period + 1),
            hasHeroFaction = true,
            heroFaction = bonuses.Faction,
            specificHeroIds = bonuses.Heroes,
            specificDragonIds = bonuses.Dragons,
        };
    }
}
