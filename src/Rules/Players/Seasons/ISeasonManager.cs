namespace Game.Players.Seasons;

public interface ISeasonManager
{
    event Action? OnSeasonEnded;
    event Action? OnSeasonUpdated;

    /// None between seasons, and none before the player has opened them.
    Season? CurrentSeason { get; }
    bool HasActiveSeason => CurrentSeason != null;
    IReadOnlySet<string> AllSeasonalOffersUniqueIds { get; }

    void Refresh();
}
