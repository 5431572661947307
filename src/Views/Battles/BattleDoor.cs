using Engine;
using Game.Analytics;
using Game.Heroes;
using Game.PartySelection;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Tooltips;
using Game.Shell;
using Game.Shell.Loading;
using Game.Stages;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using static Game.Shell.IGameSceneManager;

namespace Game.Battles;

/// Brings the battle onto the screen, and takes it away again behind the loading screen.
public sealed class BattleDoor(
    IGameSceneManager scenes, IScreensStackManager stack, ILoadingProgressOverlay overlay, ILowMemoryHandler memory, IAnalyticsManager analytics,
    IInfoTooltipUIController tooltip, IProjectContextSignalBus signals, FrameLoop loop)
{
    const double INTRO_BATTLE_FLAMES_DURATION = 3.5, ScreensPatience = 5;

    /// The player comes back to these.
    static readonly string[] screensToKeepSceneNames = [HeroCardScene.Name, PartySelectionScene.Name, BattleStageInfoScene.Name];

    /// A scene that can't be opened is told of inside a frame, whoever asks.
    public Task Enter(BattleInfo info, Action onFailure) => loop.Begin(async () =>
    {
        SleepTimeoutController.PreventSleep();
        analytics.ReportStageLoadingStart(info);
        await Cover("Loading.EnteringBattle");
        try { if (await scenes.LoadBattleScene(GameSceneLoadMode.AdditiveDeactivateOthers) != null) return; }
        finally { overlay.StopLoading(); }
        SleepTimeoutController.RevertToSystemSetting();
        onFailure();
    });

    public async Task Leave(BattleInfo info)
    {
        await Cover("Loading.LeavingBattle");
        try
        {
            overlay.ReleaseQuickBattleHold();
            await UnloadBattleScene();
            var showsProgress = info.StageData is not (GuildBossStageData or RuzOriBattleStageData);      // these go on to wait for their servers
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
    public async Task LeaveThroughFlames()
    {
        if (await scenes.LoadScene(FIRE_WALL_EFFECT_SCENE, GameSceneLoadMode.Additive) != null) await loop.Delay(INTRO_BATTLE_FLAMES_DURATION);
        await UnloadBattleScene();
        memory.ReleaseResourcesAndPerformGC(force: true);
    }

    /// Scenes change only when nothing shows through any more.
    Task Cover(string descriptionKey)
    {
        var wasCovered = overlay.IsDisplaying();
        overlay.LoadingDescription = descriptionKey.Translate();
        overlay.StartLoading();
        return wasCovered ? Task.CompletedTask : loop.Delay(Curtain.Seconds, unscaled: true);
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
