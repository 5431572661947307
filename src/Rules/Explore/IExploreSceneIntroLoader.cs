namespace Game.Explore;

/// Loads the land in which some players begin.
public interface IExploreSceneIntroLoader
{
    /// True at once for a player who begins at home.
    bool IsLoaded { get; }
}
