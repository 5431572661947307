namespace Game.Campaign;

/// Which parts of the game are open to the player.
public interface IGameProgressManager
{
    /// Heroes can be made stronger.
    bool AllowBarracksForPlayer();
}
