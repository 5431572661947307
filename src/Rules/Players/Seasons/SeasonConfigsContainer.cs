using Infrastructure.Content;

namespace Game.Players.Seasons;

/// The calendar: seasons.json.
[Table("players/seasons.json")]
public sealed class SeasonConfigsContainer
{
    public IReadOnlyList<SeasonConfig> seasonConfigs { get; init; } = [];
}
