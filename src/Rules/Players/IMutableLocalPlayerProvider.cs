namespace Game.Players;

/// Sets the local player. Only for the code that loads the game.
public interface IMutableLocalPlayerProvider
{
    void Set(IPlayer player);

    /// Makes the loaded player available to the whole game, and runs all callbacks that wait for his data.
    void TriggerReady();
}
