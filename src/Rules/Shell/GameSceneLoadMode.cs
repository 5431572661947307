namespace Game.Shell;

/// What happens to the loaded scenes when another one is loaded.
public enum GameSceneLoadMode
{
    Single = 0,
    AdditiveDeactivateOthers = 1,
    AdditiveDeactivateOthersUnloadActive = 2,
    Additive = 3,
    SingleReload = 4,

    /// Only deactivates the kingdom.
    AdditiveDeactivateMain = 5,
}

public readonly record struct LoadSceneRequestedSignal(string sceneName, GameSceneLoadMode loadMode);
