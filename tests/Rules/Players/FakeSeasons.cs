/*
 * Lets a test act as the season manager: it sets the current season itself and tells listeners of
 * changes through Refresh and End.
 */
using Game.Players.Seasons;

namespace Tests.Players;

/// A season that the test defines.
sealed class FakeSeasons : ISeasonManager
{
    public event Action? OnSeasonEnded;
    public event Action? OnSeasonUpdated;
    public Season? CurrentSeason { get; set; }
    public IReadOnlySet<string> AllSeasonalOffersUniqueIds => new HashSet<string>();
    public void Refresh() => OnSeasonUpdated?.Invoke();

    public void End()
    {
        // Cleared before the event, so that listeners already find no season.
        CurrentSeason = null;
        OnSeasonEnded?.Invoke();
    }
}
