namespace Game.Explore;

/// Loads the land that the player was exploring when the game was closed or the kingdom was reloaded. New games also start in a land.
public interface IExploreSceneIntroLoader
{
    /// True when the land is loaded, or immediately if the player doesn't start in one.
    bool IsLoaded { get; }
}
