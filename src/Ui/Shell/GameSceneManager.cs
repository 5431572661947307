/*
 * Loads and unloads scenes through the navigation service and keeps the scenes beneath them in
 * step: LoadScene suspends them once a load has succeeded, and UnloadScene resumes them before the
 * scene goes. Battle and explore share LoadCovered, which requests a loading screen that is hidden
 * manually. LoadKingdomScene runs the overlay itself and adds the preloading of screens. A failed
 * load gives null instead of a container.
 */
using Game.Screens;
using Game.Shell.Loading;
using Game.Shell.Navigation;
using Infrastructure.Diagnostics;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.Shell.IGameSceneManager;

namespace Game.Shell;

public sealed class GameSceneManager(
    ISceneNavigationService navigation, SceneSuspender sceneSuspender, IScreensStackManager screensStackManager, ILoadingProgressOverlay overlay,
    IProjectContextSignalBus signals) : IGameSceneManager
{
    public async Task<Container?> LoadScene(string sceneName, GameSceneLoadMode loadMode, LoadingScreenMode loadingCanvasMode = LoadingScreenMode.None,
        Action<string, LoadMode, float>? progressCallback = null, float maxProgress = 1)
    {
        // The same scene may already be loading. Waiting for that first lets the next line find it
        // loaded, instead of loading it a second time.
        if (navigation.IsLoadingInProgress(sceneName)) await navigation.DoneLoadingScenes();
        // Single and Additive reuse a loaded scene and return without a signal or any suspending.
        // SingleReload and the modes that deactivate other scenes go on to a real load.
        if (loadMode is GameSceneLoadMode.Single or GameSceneLoadMode.Additive && navigation.GetLoadedSceneContainer(sceneName) is { } known) return known;

        VududuzStatisticsCollector.asyncLoadSceneRequestedScene = sceneName;
        signals.TryFire(new LoadSceneRequestedSignal(sceneName, loadMode));
        // Calls navigation directly, so the scenes suspended below the active one aren't resumed
        // in between.
        if (loadMode == GameSceneLoadMode.AdditiveDeactivateOthersUnloadActive) await navigation.UnloadScene(navigation.GetActiveSceneName());
        var loaded = await navigation.LoadScene(new(sceneName, ToLoadMode(loadMode), null, loadingCanvasMode, progressCallback, maxProgress: maxProgress));
        if (!loaded.IsOk)
        {
            // Uses this class's own UnloadScene, so ResumeBelow also runs for the failed scene
            // before the caller gets null.
            await UnloadScene(sceneName);
            return null;
        }

        BugsnagWrapper.SetContextScene(sceneName);
        if (loadMode is GameSceneLoadMode.AdditiveDeactivateOthers or GameSceneLoadMode.AdditiveDeactivateOthersUnloadActive)
            sceneSuspender.SuspendBelow(sceneName);
        // Suspends the kingdom alone; other scenes below the new one are left as they are.
        if (loadMode is GameSceneLoadMode.AdditiveDeactivateMain) sceneSuspender.SuspendBelow(sceneName, only: EMPIRE_SCENE);
        return loaded.Value;
    }

    public Task UnloadScene(string sceneName)
    {
        sceneSuspender.ResumeBelow(sceneName);
        return navigation.UnloadScene(sceneName);
    }

    public Task<Container?> LoadBattleScene(GameSceneLoadMode loadMode) => LoadCovered(BATTLE_SCENE, loadMode);

    public Task<Container?> LoadExploreScene() => LoadCovered(EXPLORE_SCENE, GameSceneLoadMode.AdditiveDeactivateMain);

    public async Task<Container?> LoadKingdomScene(bool forceReloadScene = false, bool isFromSplash = false)
    {
        screensStackManager.CloseAllScreens();
        overlay.LoadingDescription = (isFromSplash ? "Loading.EnteringMap" : "Loading.Loading").Translate();
        overlay.StartLoading();
        try
        {
            var mode = forceReloadScene ? GameSceneLoadMode.SingleReload : GameSceneLoadMode.Single;
            var kingdom = await LoadScene(EMPIRE_SCENE, mode, progressCallback: ShowProgress, maxProgress: ScenesPreloader.MainSceneMaxProgress);
            var preloader = kingdom?.Get<ScenesPreloader>();
            // From the splash, preloading isn't awaited, so the finally block removes the overlay
            // and the kingdom appears while screens still load. Otherwise the overlay stays until
            // preloading is done. If the kingdom failed to load, the preloader is null and both
            // branches do nothing.
            if (isFromSplash) preloader?.PreloadBehindHome().Forget();
            else if (preloader is not null) await preloader.Preload();
            return kingdom;
        }
        finally { overlay.StopLoading(); }

        void ShowProgress(string scene, LoadMode loadMode, float progress)
        {
            overlay.UpdateProgress(progress);
            // MainSceneMaxProgress is .5, so the text changes once progress passes .25.
            if (isFromSplash && progress > ScenesPreloader.MainSceneMaxProgress / 2) overlay.LoadingDescription = "Loading.AlmostThere".Translate();
        }
    }

    Task<Container?> LoadCovered(string sceneName, GameSceneLoadMode loadMode)
    {
        overlay.LoadingDescription = "Loading.EnteringBattle".Translate();
        // The upper bound of Next is exclusive, so the bar's maximum lies between .85 and .99.
        return LoadScene(sceneName, loadMode, LoadingScreenMode.ProgressManualHide, maxProgress: Random.Shared.Next(85, 100) / 100f);
    }

    /// <summary>
    /// Both modes that deactivate all others fall into the default case: navigation sees a plain
    /// additive load, and LoadScene does the suspending afterwards.
    /// </summary>
    static LoadMode ToLoadMode(GameSceneLoadMode mode) => mode switch
    {
        GameSceneLoadMode.Single => LoadMode.Single,
        GameSceneLoadMode.SingleReload => LoadMode.SingleReload,
        GameSceneLoadMode.AdditiveDeactivateMain => LoadMode.AdditiveChild,      // the kingdom is deactivated, but its services are still needed
        _ => LoadMode.Additive,
    };
}
