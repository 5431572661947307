namespace Game.Explore;

/// Loads the land in which some players start the game.
public interface IExploreSceneIntroLoader
{
    /// True when the land is loaded, or immediately if the player doesn't start in one.
    bool IsLoaded { get; }
}
