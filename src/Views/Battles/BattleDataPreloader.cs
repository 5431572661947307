using Engine;
using Game.Battles.States;
using Game.Screens.Tooltips;
using Game.Shell;
using Infrastructure.Localization;
using Infrastructure.Waiting;

namespace Game.Battles;

public sealed class BattleDataPreloader(
    IReadOnlyList<IBattlePreloader> preloads, BattleContentCollector collector, ILoadingProgressOverlay overlay, ILowMemoryHandler memory,
    IInfoTooltipUIController tooltip,
    Scene gameScene) : IBattleDataPreloader
{
    /// The maximum time to load the data of a battle, in seconds. Whatever isn't loaded by then is loaded when it is needed.
    const double TASK_TIMEOUT = 10;

    public async Task PreloadData(BattleInfo currBattleInfo, CancellationToken token)
    {
        try
        {
            await WaitFor([.. preloads.Select(preload => preload.Preload(collector.Characters, token)), tooltip.UnloadIfLoaded()], token);
            await memory.ReleaseUnusedScreens(null, force: false, null, ScreenEvictionReason.PreBattle);
            memory.ReleaseResourcesAndPerformGC(force: false);
            overlay.UpdateProgress(1);
            if (!currBattleInfo.IsQuickBattle) return;
            overlay.LoadingDescription = "QuickBattle".Translate();
            overlay.AcquireQuickBattleHold(showEnemiesDefeatedInsteadOfDamage: currBattleInfo.IsPortalBattle);
        }
        finally { overlay.StopLoading(); }
    }

    /// Waits until everything for the battle is loaded, and updates the progress on the loading screen. The battle also starts if a picture can't be loaded.
    async Task WaitFor(Task[] work, CancellationToken token)
    {
        var start = overlay.CurrentProgress;
        foreach (var task in work) task.Forget();
        // Without a window, the loop runs on simulated time, which can't limit the loading.
        await gameScene.Loop.Until(IsDone, gameScene.Pictures.WaitsForSprites ? double.PositiveInfinity : TASK_TIMEOUT, token);

        bool IsDone()
        {
            var done = work.Count(task => task.IsCompleted);
            overlay.UpdateProgress(float.Lerp(start, 1, done / (work.Length + 1f)));
            return done == work.Length;
        }
    }
}
