using System.Numerics;
using Engine;
using Engine.Audio;
using Engine.Drawing;
using Engine.Input;
using Infrastructure.Wiring;

namespace Game.Screens.Tooltips;

/// Shows the tooltip of a button while the mouse rests on it, as if the button had been clicked.
public sealed class HoverTooltip(Button button, Action? action = null) : Component, IHoverHandler
{
    const double ShowDelay = .45;

    [Inject] readonly TouchDispatcher touchDispatcher = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    bool isWaiting, isShowing, isKnown;
    int visit;

    public void OnEnter(Pointer pointer)
    {
        if (!isKnown) _ = Run(token => Show(pointer.Start, token));         // after a click, no tooltip is shown until the mouse comes back
    }

    /// Called when the mouse leaves the button, and also when the tooltip appears, since the tooltip's screen then covers the button. Therefore it only
    /// cancels a tooltip that isn't visible yet.
    public void OnExit()
    {
        if (isWaiting) visit++;
        isKnown = false;
    }

    /// Closes the hover tooltip when the button is clicked. A tooltip that was opened by the click stays open.
    protected override void OnCreate() => button.Clicked += () =>
    {
        visit++;
        if (isShowing) tooltips.DismissTooltip();                 // closes the hover tooltip, but not one that the click has opened
        (isShowing, isKnown) = (false, true);
    };

    async Task Show(Vector2 from, CancellationToken token)
    {
        (var own, isWaiting) = (++visit, true);
        var (min, max) = Object.PointBounds;
        if (from == Vector2.Clamp(from, min, max))                // if the button appeared under the resting mouse, waits until the mouse moves
            await Loop.Until(() => own != visit || Vector2.Distance(touchDispatcher.Mouse, from) > touchDispatcher.DragThreshold, token);
        await Loop.Delay(ShowDelay, unscaled: true, token);
        if (own != visit) return;
        isWaiting = false;
        if (touchDispatcher.Fingers.Any()) return;                        // a long press has another meaning
        // does nothing if something else covers the button now
        if (touchDispatcher.IsLocked || touchDispatcher.At(touchDispatcher.Mouse).FirstOrDefault()?.IsInside(Object) != true) return;
        (action ?? ClickQuietly)();
        (own, isShowing) = (visit, action is not null);
        await Loop.Until(() => own != visit || !touchDispatcher.At(touchDispatcher.Mouse).Any(hit => hit.IsInside(Object)), token);
        if (own != visit) return;
        isShowing = false;
        tooltips.DismissTooltip();
    }

    void ClickQuietly()
    {
        var sound = Object.Get<ClickSound>();
        sound?.Enabled = false;
        button.Click();
        sound?.Enabled = true;
    }
}

public static class HoverTooltipExtensions
{
    /// Shows the button's tooltip while the mouse rests on the button, by calling `action`. Without an action, the button is clicked instead, so its click
    /// must do nothing but show the tooltip.
    public static Button WithHoverTooltip(this Button button, Action? action = null)
    {
        button.Object.Add(new HoverTooltip(button, action));
        return button;
    }
}
