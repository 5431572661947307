using Game.Shell.Navigation;
using Infrastructure.Wiring;

namespace Game.Shell;

/// The way to the scenes in which the game is played.
public interface IGameSceneManager
{
    const string BATTLE_SCENE = "BattleScene", EMPIRE_SCENE = "EmpireScene", EXPLORE_SCENE = "ExploreScene", FIRE_WALL_EFFECT_SCENE = "Initial Stage-FireWall";
    const string CUTSCENE_SCENE = "CutscenePresenterScene", INTRO_STAGE_YEARS_LATER_SCENE = "Initial Stage-Years Later";

    /// The services of the scene, or null when it can't be opened.
    Task<Container?> LoadScene(string sceneName, GameSceneLoadMode loadMode, LoadingScreenMode loadingCanvasMode = LoadingScreenMode.None,
        Action<string, LoadMode, float>? progressCallback = null, float maxProgress = 1);

    /// Wakes what it has put to sleep.
    Task UnloadScene(string sceneName);

    /// The loading screen stays until the battle takes it away.
    Task<Container?> LoadBattleScene(GameSceneLoadMode loadMode);

    /// The same, over the sleeping kingdom.
    Task<Container?> LoadExploreScene();
    /// Closes all that is open. At the start nobody waits for the screens that are loaded ahead: they come behind the open home.
    Task<Container?> LoadKingdomScene(bool forceReloadScene = false, bool isFromSplash = false);
}
