using Infrastructure.Wiring;

namespace Game.Shell;

/// The way to the scenes in which the game is played.
public interface IGameSceneManager
{
    /// Closes all that is open. The services of the kingdom, or null when it can't be opened.
    Task<Container?> LoadKingdomScene(bool forceReloadScene = false);
}
