using Infrastructure.Clocks;

namespace Game.Players.Seasons;

public sealed class SeasonConfigManager(SeasonConfigsContainer calendar, ITimeProvider clock) : ISeasonConfigManager
{
    (int Year, IReadOnlyList<SeasonConfig> Seasons) known;

    /// All seasons. Includes those of the previous and the next year, so that there is always a next and a previous season.
    public IReadOnlyList<SeasonConfig> AllSeasons
    {
        get
        {
            var year = clock.Now.Year;
            if (known.Year == year) return known.Seasons;
            var runs = Enumerable.Range(year - 1, 3).SelectMany(_ => calendar.Yearly, (run, season) => season.CreateForYear(run));
            known = (year, [.. calendar.seasonConfigs, .. runs]);
            return known.Seasons;
        }
    }


    /// The game's season that is running now. Null between two seasons. Called in every frame, so it doesn't allocate.
    public SeasonConfig? GetCurrentSeasonConfig()
    {
        var (now, seasons) = (Now, AllSeasons);
        for (var i = 0; i < seasons.Count; i++)
        {
            if (seasons[i].StartDate <= now && now < seasons[i].EndDate) return seasons[i];
        }
        return null;
    }

    public SeasonConfig? GetNextSeasonConfig() => AllSeasons.Where(season => season.StartDate > Now).MinBy(season => season.StartDate);

    long Now => clock.Now.toTimestamp();
}
