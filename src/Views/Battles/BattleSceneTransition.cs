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

/// Brings the battle onto the screen, and takes it away again.
public sealed class BattleSceneTransition(
    IGameSceneManager scenes, IScreensStackManager stack, ILoadingProgressOverlay overlay, ILowMemoryHandler memory, IBattleStageAnalyticsManager analytics,
    IInfoTooltipUIController tooltip, IProjectContextSignalBus signals, Stage stage, TouchDispatcher touchDispatcher, FrameLoop loop)
{
    const double INTRO_BATTLE_FLAMES_DURATION = 3.5, ScreensPatience = 5, DarkPatience = .5;

    /// The player comes back to these.
    static readonly string[] screensToKeepSceneNames = [HeroCardScene.Name, PartySelectionScene.Name, BattleStageInfoScene.Name];

    /// A scene that can't be opened is told of inside a frame, whoever asks.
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
        using var result = stack.AnnounceScreen();                // a lesson on the map below would turn it away
        var showsProgress = info.StageData is not (GuildBossStageData or RuzOriBattleStageData);      // these go on to wait for their servers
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

    /// The first battle of the story ends in a wall of fire, which stays.
    public async Task LeaveIntroBattle()
    {
        if (await scenes.LoadScene(FIRE_WALL_EFFECT_SCENE, GameSceneLoadMode.Additive) != null) await loop.Delay(INTRO_BATTLE_FLAMES_DURATION);
        await UnloadBattleScene();
        memory.ReleaseResourcesAndPerformGC(force: true);
    }

    /// The field, dark and out of focus, stays before the player's eyes until the result stands behind it. Until then no key closes what nobody sees.
    async Task FadeIntoResult()
    {
        var dark = stage.Root.Child("Dark").Fill().OnCanvas(SortingLayer.UITopFeedback);
        var loadingFadeOverlay = dark.Add(new LoadingFadeOverlay { canvas = dark.Get<Canvas>()!, group = dark.Add(new Group()) });
        var field = dark.Veil();
        loadingFadeOverlay.IsClosed = true;
        var inputLock = touchDispatcher.Lock();
        try
        {
            await loop.Until(() => field.IsOpaque, DarkPatience);
            await UnloadBattleScene();
            await PreloadScreens();
            memory.ReleaseResourcesAndPerformGC(force: true);
        }
        finally { Lift(loadingFadeOverlay, inputLock).Forget(); }
    }

    async Task Lift(LoadingFadeOverlay loadingFadeOverlay, IDisposable inputLock)
    {
        using (inputLock)
        {
            await loop.Frames(2);
            await loop.Until(() => !stack.IsScreenAboutToShow, ScreensPatience);
            loadingFadeOverlay.IsClosed = false;
            await loop.Delay(LoadingFadeOverlay.Seconds, unscaled: true);    // a click that was meant for the battle would begin another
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

    /// One that takes too long is loaded when the player asks for it.
    async Task PreloadScreens()
    {
        var requests = Array.ConvertAll(screensToKeepSceneNames, name => new PreloadScreenTwoWaySignal(name));
        foreach (var request in requests) signals.TryFire(request);
        var work = Task.WhenAll(requests.Select(request => request.Preloaded));
        work.Forget();
        await loop.Until(() => work.IsCompleted, ScreensPatience);
    }
}
