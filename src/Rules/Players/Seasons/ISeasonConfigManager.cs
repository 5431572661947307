namespace Game.Players.Seasons;

public interface ISeasonConfigManager
{
    IReadOnlyList<SeasonConfig> AllSeasons { get; }

    /// Where seasons overlap, the one that stands first.
    SeasonConfig? GetCurrentSeasonConfig();
    SeasonConfig? GetNextSeasonConfig();
}
