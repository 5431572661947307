namespace Game.Players;

/// For whoever loads the game.
public interface IMutableLocalPlayerProvider
{
    void Set(IPlayer player);

    /// Shows the player to everybody and starts what waited for it.
    void TriggerReady();
}
