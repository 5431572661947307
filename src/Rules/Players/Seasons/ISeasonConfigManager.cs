namespace Game.Players.Seasons;

public interface ISeasonConfigManager
{
    IReadOnlyList<SeasonConfig> AllSeasons { get; }

    /// The season that is running now, or null if there is none. If seasons overlap, returns the first one in the calendar.
    SeasonConfig? GetCurrentSeasonConfig();
    SeasonConfig? GetNextSeasonConfig();
}
