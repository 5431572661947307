namespace Game.Explore;

/// Whether the player walks through a land, and the ways there and home.
public interface IExploreOrchestrator
{
    bool IsInExplore { get; }

    /// The present visit, or else the last one.
    ExploreInfo? CurrExploreInfo => null;

    /// Does nothing while another visit lasts.
    void StartExplore(ExploreInfo exploreInfo) { }

    /// Ends when the land has been removed.
    Task EndExplore();
}
