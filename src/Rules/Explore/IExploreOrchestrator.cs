namespace Game.Explore;

/// Starts and ends the exploration of a land.
public interface IExploreOrchestrator
{
    bool IsInExplore { get; }

    /// The land that the player is exploring, or has explored last, and his party. Null if he hasn't explored any since the start of the game.
    ExploreInfo? CurrExploreInfo => null;

    /// Starts the exploration of a land, on whose map the player walks around with his party. Does nothing if he already explores one.
    void StartExplore(ExploreInfo exploreInfo) { }

    /// Ends the exploration of a land, and returns when the land's scene has been removed.
    Task EndExplore();
}
