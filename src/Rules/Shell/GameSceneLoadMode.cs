namespace Game.Shell;

/// What happens to the loaded scenes when another one is loaded.
public enum GameSceneLoadMode
{
    Single = 0,
    AdditiveDeactivateOthers = 1,
    AdditiveDeactivateOthersUnloadActive = 2,
    Additive = 3,
    SingleReload = 4,

    /// Loads the scene in addition to the others, and deactivates only the kingdom.
    AdditiveDeactivateMain = 5,
}

public readonly record struct LoadSceneRequestedSignal(string sceneName, GameSceneLoadMode loadMode);
