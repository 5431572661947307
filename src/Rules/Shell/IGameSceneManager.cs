using Game.Shell.Navigation;
using Infrastructure.Wiring;

namespace Game.Shell;

/// Loads and unloads the main scenes of the game.
public interface IGameSceneManager
{
    const string BATTLE_SCENE = "BattleScene", EMPIRE_SCENE = "EmpireScene", EXPLORE_SCENE = "ExploreScene", FIRE_WALL_EFFECT_SCENE = "Initial Stage-FireWall";
    const string CUTSCENE_SCENE = "CutscenePresenterScene", INTRO_STAGE_YEARS_LATER_SCENE = "Initial Stage-Years Later";

    /// Loads a scene and returns the container with its services. Null if loading fails.
    Task<Container?> LoadScene(string sceneName, GameSceneLoadMode loadMode, LoadingScreenMode loadingCanvasMode = LoadingScreenMode.None,
        Action<string, LoadMode, float>? progressCallback = null, float maxProgress = 1);

    /// Unloads the scene and activates the scenes that were deactivated for it.
    Task UnloadScene(string sceneName);

    /// Loads the battle scene. The loading screen stays until the battle hides it. Null if loading has failed.
    Task<Container?> LoadBattleScene(GameSceneLoadMode loadMode);

    /// Loads the exploration scene over the deactivated kingdom. The loading screen stays until the scene hides it. Null if loading has failed.
    Task<Container?> LoadExploreScene();
    /// Loads the kingdom and closes everything else. With forceReloadScene, it is loaded again even if it is already open. Returns the container of its
    /// scene, or null if loading has failed. At the game's start (isFromSplash), other screens are preloaded only after the kingdom is visible.
    Task<Container?> LoadKingdomScene(bool forceReloadScene = false, bool isFromSplash = false);
}
