/*
 * Opens the introduction that belongs to a tutorial type. ShowTutorial looks up its data and
 * starts ShowAbove without waiting for it. The callback travels in the payload to the view, which
 * runs it after closing.
 */
using Engine;
using Game.Screens.Controllers;
using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Tutorials.Intros;

public sealed class IntroTutorialPresenterUIController(UIControllerInjectedDependencies deps, IntroTutorialsDataObject intros, FrameLoop loop)
    : AbstractUIController<IntroTutorialPresenterView, IntroTutorialPresenterView.Payload>(deps, IntroTutorialsScene.Name), IIntroTutorialPresenterUIController
{
    const double LongestWait = 5;

    readonly UIControllerInjectedDependencies deps = deps;


    protected override LoadingOverlayMode LoadingOverlayMode => LoadingOverlayMode.None;

    public void ShowTutorial(IntroTutorialType tutorialType, Action? runWhenClosed)
    {
        if (intros.GetTutorialData(tutorialType) is { } tutorial)
        {
            ShowAbove(new(tutorial, runWhenClosed)).Forget();
            return;
        }
        // Without data no screen opens that could run the callback later, so it is run here and
        // the caller can continue.
        VududuzLogger.LogError($"Tutorial data for type {tutorialType} not found");
        runWhenClosed?.Invoke();
    }

    /// Shows the tutorial that introduces a screen, as soon as this screen is open.
    async Task ShowAbove(IntroTutorialPresenterView.Payload payload)
    {
        // The announcement ends after one frame, before the next line checks whether a screen is
        // about to show.
        using (deps.screensStackManager.AnnounceScreen()) await loop.Next();
        if (deps.screensStackManager.IsScreenAboutToShow) await loop.Until(() => !deps.screensStackManager.IsScreenAboutToShow, LongestWait);
        await Show(payload);
    }
}
