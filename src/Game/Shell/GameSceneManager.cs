/*
 * Closes all screens, loads the kingdom's scene and then stops the loading overlay, also when the
 * load reports a failure.
 */
using Game.Screens;
using Game.Shell.Navigation;
using Infrastructure.Wiring;

namespace Game.Shell;

public sealed class GameSceneManager(ISceneNavigationService sceneNavigationService, IScreensStackManager screensStackManager, ILoadingProgressOverlay overlay)
    : IGameSceneManager
{
    public async Task<Container?> LoadKingdomScene(bool forceReloadScene = false)
    {
        screensStackManager.CloseAllScreens();
        var mode = forceReloadScene ? LoadMode.SingleReload : LoadMode.Single;
        var loaded = await sceneNavigationService.LoadScene(new("EmpireScene", mode, loadingScreenMode: LoadingScreenMode.ProgressAutoHide));
        overlay.StopLoading();
        // A result that isn't Ok becomes null, so a caller that needs the container must check it.
        return loaded.IsOk ? loaded.Value : null;
    }
}
