using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Heroes.Card;
using Game.Kit;
using Game.PartySelection;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Tooltips;
using Game.Shell;
using Game.Shell.Loading;
using Game.Stages;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using static Game.Shell.IGameSceneManager;

namespace Game.Battles;

/// Opens and closes the battle's scene.
public sealed class BattleSceneLoader(
    IGameSceneManager scenes, IScreensStackManager stack, ILoadingProgressOverlay overlay, ILowMemoryHandler memory, IBattleStageAnalyticsManager analytics,
    IInfoTooltipUIController tooltip, IProjectContextSignalBus signals, Stage stage, TouchDispatcher touchDispatcher, FrameLoop loop)
{
    const double INTRO_BATTLE_FLAMES_DURATION = 3.5, ScreensTimeout = 5, DarkTimeout = .5;

    /// Screens that the player may return to after the battle.
    static readonly string[] screensToKeepSceneNames = [HeroCardScene.Name, PartySelectionScene.Name, BattleStageInfoScene.Name];

    /// Loads the battle's scene. Calls onFailure if that is impossible.
    public Task Enter(BattleInfo info, Action onFailure) => loop.Begin(async () =>
    {
        SleepTimeoutController.PreventSleep();
        analytics.ReportStageLoadingStart(info);
        if (await scenes.LoadBattleScene(GameSceneLoadMode.AdditiveDeactivateOthers) != null) return;
        SleepTimeoutController.RevertToSystemSetting();
        onFailure();
    });

    public async Task Leave(BattleInfo info)
    {
        using var result = stack.AnnounceScreen();                // no tutorial may start on the map before the result is shown
        // these modes show their own progress while waiting for the server
        var showsProgress = info.StageData is not (GuildBossStageData or RuzOriBattleStageData);
        if (showsProgress && !overlay.IsDisplaying())
        {
            await FadeIntoResult();
            return;
        }

        await LoadingFadeOverlay.Close(overlay, loop, "Loading.LeavingBattle");
        try
        {
            overlay.ReleaseQuickBattleHold();
            await UnloadBattleScene();
            if (showsProgress) overlay.UpdateProgress(Math.Min(1, overlay.CurrentProgress + Random.Shared.Next(5, 11) / 100f));
            await PreloadScreens();
            memory.ReleaseResourcesAndPerformGC(force: true);
            if (!showsProgress) return;
            overlay.UpdateProgress(1);
            await loop.Next();
        }
        finally { overlay.StopLoading(); }
    }

    /// Ends the intro battle with an animation of flames, which stays visible.
    public async Task LeaveIntroBattle()
    {
        if (await scenes.LoadScene(FIRE_WALL_EFFECT_SCENE, GameSceneLoadMode.Additive) != null) await loop.Delay(INTRO_BATTLE_FLAMES_DURATION);
        await UnloadBattleScene();
        memory.ReleaseResourcesAndPerformGC(force: true);
    }

    /// Shows a dark, blurred image of the battlefield until the result screen is loaded. Blocks input meanwhile, so that no invisible screen is closed.
    async Task FadeIntoResult()
    {
        var dark = stage.Root.Child("Dark").Fill().OnCanvas(SortingLayer.UITopFeedback);
        var loadingFadeOverlay = dark.Add(new LoadingFadeOverlay { canvas = dark.Get<Canvas>()!, group = dark.Add(new Group()) });
        var field = dark.BlurBehind();
        loadingFadeOverlay.IsClosed = true;
        var inputLock = touchDispatcher.Lock();
        try
        {
            await loop.Until(() => field.IsOpaque, DarkTimeout);
            await UnloadBattleScene();
            await PreloadScreens();
            memory.ReleaseResourcesAndPerformGC(force: true);
        }
        finally { HideOverlay(loadingFadeOverlay, inputLock).Forget(); }
    }

    async Task HideOverlay(LoadingFadeOverlay loadingFadeOverlay, IDisposable inputLock)
    {
        using (inputLock)
        {
            await loop.Frames(2);
            await loop.Until(() => !stack.IsScreenAboutToShow, ScreensTimeout);
            loadingFadeOverlay.IsClosed = false;
            await loop.Delay(LoadingFadeOverlay.Seconds, unscaled: true);    // a click that was meant for the battle must not start another one
        }
        loadingFadeOverlay.Object.Destroy();
    }

    Task UnloadBattleScene()
    {
        SleepTimeoutController.RevertToSystemSetting();
        signals.TryFire(new BattleSceneUnloadingSignal());
        stack.CloseAllScreens(BATTLE_SCENE);
        return Task.WhenAll(scenes.UnloadScene(BATTLE_SCENE), tooltip.UnloadIfLoaded());
    }

    /// Preloads the screens that the player may open after the battle. Those that take too long are loaded when they are opened.
    async Task PreloadScreens()
    {
        var requests = Array.ConvertAll(screensToKeepSceneNames, name => new PreloadScreenTwoWaySignal(name));
        foreach (var request in requests) signals.TryFire(request);
        var work = Task.WhenAll(requests.Select(request => request.Preloaded));
        work.Forget();
        await loop.Until(() => work.IsCompleted, ScreensTimeout);
    }
}
