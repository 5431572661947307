namespace Game.Explore;

/// Whether the player walks through a land, and the way home from there.
public interface IExploreOrchestrator
{
    bool IsInExplore { get; }
    Task EndExplore();
}
