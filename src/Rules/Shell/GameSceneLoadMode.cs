namespace Game.Shell;

/// What becomes of the scenes that are there when another one comes.
public enum GameSceneLoadMode
{
    Single = 0,
    AdditiveDeactivateOthers = 1,
    AdditiveDeactivateOthersUnloadActive = 2,
    Additive = 3,
    SingleReload = 4,

    /// Only the kingdom sleeps.
    AdditiveDeactivateMain = 5,
}

public readonly record struct LoadSceneRequestedSignal(string sceneName, GameSceneLoadMode loadMode);
