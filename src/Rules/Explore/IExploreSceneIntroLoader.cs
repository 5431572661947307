namespace Game.Explore;

/// Loads the land that the player was exploring when the game was closed or the kingdom was reloaded. New games also start in a land.
public interface IExploreSceneIntroLoader
{
    /// True when the land in which the player continues exploring is loaded, or immediately if he starts in the kingdom.
    bool IsLoaded { get; }
}
