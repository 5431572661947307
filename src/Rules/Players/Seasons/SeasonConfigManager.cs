using Infrastructure.Clocks;

namespace Game.Players.Seasons;

public sealed class SeasonConfigManager(IReadOnlyList<SeasonConfig> seasons, ITimeProvider clock) : ISeasonConfigManager
{
    public IReadOnlyList<SeasonConfig> AllSeasons => seasons;

    public SeasonConfig? GetCurrentSeasonConfig() => seasons.FirstOrDefault(season => season.StartDate <= Now && Now < season.EndDate);
    public SeasonConfig? GetNextSeasonConfig() => seasons.Where(season => season.StartDate > Now).MinBy(season => season.StartDate);

    long Now => clock.Now.toTimestamp();
}
