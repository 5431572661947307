using Infrastructure.Clocks;

namespace Game.Players.Seasons;

public sealed class SeasonConfigManager(SeasonConfigsContainer calendar, ITimeProvider clock) : ISeasonConfigManager
{
    public IReadOnlyList<SeasonConfig> AllSeasons => calendar.seasonConfigs;

    public SeasonConfig? GetCurrentSeasonConfig() => AllSeasons.FirstOrDefault(season => season.StartDate <= Now && Now < season.EndDate);
    public SeasonConfig? GetNextSeasonConfig() => AllSeasons.Where(season => season.StartDate > Now).MinBy(season => season.StartDate);

    long Now => clock.Now.toTimestamp();
}
