using Engine;
using Game.Screens.Controllers;
using Game.Tutorials;

namespace Game.Screens.Tooltips;

/// Shows one tooltip at a time. A click on the owner of an open tooltip closes it; the request for a new tooltip that follows is ignored.
public sealed class InfoTooltipUIController(UIControllerInjectedDependencies deps, IScreensStackManager stack, ITutorialService tutorials, FrameLoop loop)
    : AbstractUIController<InfoTooltipView, InfoTooltipPayload>(deps, IInfoTooltipUIController.SCENE_NAME), IInfoTooltipUIController, IPriorityPreloadScreen
{
    const int TIMING_BETWEEN_TOOLTIPS_MS = 100;

    (int Owner, object? SubUID) last;
    double lastTimeClosed = double.NegativeInfinity;
    bool isOpening;

    public int PreloadOrder => 55;
    protected override bool ShowShouldCloseTooltips => false;
    protected override LoadingOverlayMode LoadingOverlayMode => LoadingOverlayMode.None;

    PresentableScreen? Below => Enumerable.Range(0, stack.ScreenCount).Select(stack.GetScreenAt).LastOrDefault(screen => screen != view);

    /// True if a tooltip can be opened. False while a tutorial blocks input, except for steps about a tooltip.
    bool IsAllowed => !tutorials.IsBlockingInput || tutorials.AllowedScreenType == TutorialScreenType.Tooltip;

    public async Task Show(InfoTooltipPayload payload)
    {
        var place = Below;
        while (isOpening || IsShowing) await loop.Next();
        var wanted = (payload.OwnerRectTransform.Id, payload.Properties.SubUID);
        if (last.Equals(wanted) && (loop.UnscaledTime - lastTimeClosed) * 1000 < TIMING_BETWEEN_TOOLTIPS_MS)
        {
            last = default;
            return;
        }
        isOpening = true;
        try
        {
            if (view is null) await LoadWhilePlayerWaits();
            // the player has opened something else meanwhile
            if (view is null || !payload.OwnerRectTransform.IsAlive || Below != place || !IsAllowed) return;
            last = wanted;
            await base.Show(payload);
        }
        finally { isOpening = false; }
    }

    public Task UnloadIfLoaded()
    {
        Close();                                                  // a tooltip may have opened meanwhile
        return view is null ? Task.CompletedTask : Unload();
    }

    public void Close() => view?.CloseIfShowing();

    protected override void OnClosedHandler()
    {
        base.OnClosedHandler();
        lastTimeClosed = loop.UnscaledTime;
    }
}
