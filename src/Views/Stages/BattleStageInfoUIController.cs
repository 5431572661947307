/*
 * Shows the stage dialog only after its view and background are loaded, with input blocked
 * meanwhile.
 */
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Stages;

public sealed class BattleStageInfoUIController(UIControllerInjectedDependencies deps, IScreensStackManager stack)
    : AbstractUIController<BattleStageInfoDialogView, ShowBattleStageInfoSignal>(deps, BattleStageInfoScene.Name), IRoute<ShowBattleStageInfoSignal>
{
    readonly UIControllerInjectedDependencies deps = deps;
    bool isShowInProgress;


    /// Opens the stage dialog when its background is loaded. Further requests are ignored meanwhile.
    public async Task Open(ShowBattleStageInfoSignal signal)
    {
        if (isShowInProgress) return;
        isShowInProgress = true;
        // The flag is cleared even if loading throws, since otherwise no stage dialog could be
        // opened again.
        try
        {
            using var announcement = stack.AnnounceScreen();
            using var wait = deps.screenLoader.BlockInput(isCovered: true);
            await Preload();
            if (view is { } dialog) await dialog.PreloadBackground(signal.Payload.StageData);
            // Checked again, as the view may have gone while the background was loading.
            if (view is not null) await Show(signal);
        }
        finally { isShowInProgress = false; }
    }
}
