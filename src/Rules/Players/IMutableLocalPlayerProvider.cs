namespace Game.Players;

/// Sets the local player. Only for the code that loads the game.
public interface IMutableLocalPlayerProvider
{
    void Set(IPlayer player);

    /// Makes the player available and runs all callbacks that wait for him.
    void TriggerReady();
}
