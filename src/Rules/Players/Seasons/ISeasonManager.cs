namespace Game.Players.Seasons;

public interface ISeasonManager
{
    event Action? OnSeasonEnded;
    event Action? OnSeasonUpdated;

    /// The season that is running now. Null between seasons, and while seasons are still locked for the player.
    Season? CurrentSeason { get; }
    bool HasActiveSeason => CurrentSeason != null;
    IReadOnlySet<string> AllSeasonalOffersUniqueIds { get; }

    void Refresh();
}
