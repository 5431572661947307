namespace Game.Explore;

/// Loads the land in which some players begin.
public interface IExploreSceneIntroLoader
{
    /// At once for a player who begins at home.
    bool IsLoaded { get; }
}
