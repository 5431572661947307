namespace Game.Explore;

/// Starts and ends the exploration of a land.
public interface IExploreOrchestrator
{
    bool IsInExplore { get; }

    /// The current visit to a land, or the last one.
    ExploreInfo? CurrExploreInfo => null;

    /// Starts exploring a land. Does nothing if the player already explores one.
    void StartExplore(ExploreInfo exploreInfo) { }

    /// Ends the exploration. Completes when the land's scene has been removed.
    Task EndExplore();
}
