using System.Numerics;
using Engine;
using Engine.Audio;
using Engine.Drawing;
using Engine.Input;
using Infrastructure.Wiring;

namespace Game.Screens.Tooltips;

/// The card that a click shows comes by itself where the mouse rests, and goes with the mouse.
public sealed class HoverTooltip(Button button, Action? tell = null) : Component, IHoverHandler
{
    const double Patience = .45;

    [Inject] readonly TouchDispatcher touchDispatcher = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    bool isWaiting, isTelling, isKnown;
    int visit;

    public void OnEnter(Pointer pointer)
    {
        if (!isKnown) _ = Run(token => Show(pointer.Start, token));         // whoever has clicked needs no card until he comes again
    }

    /// Also when the card comes, which lies over all.
    public void OnExit()
    {
        if (isWaiting) visit++;
        isKnown = false;
    }

    /// After a real click the card stays.
    protected override void OnCreate() => button.Clicked += () =>
    {
        visit++;
        if (isTelling) tooltips.DismissTooltip();                 // but not what the click itself has shown
        (isTelling, isKnown) = (false, true);
    };

    async Task Show(Vector2 from, CancellationToken token)
    {
        (var own, isWaiting) = (++visit, true);
        var (min, max) = Object.PointBounds;
        if (from == Vector2.Clamp(from, min, max))                // it has come under a mouse that rests, and nobody has asked yet
            await Loop.Until(() => own != visit || Vector2.Distance(touchDispatcher.Mouse, from) > touchDispatcher.DragBegins, token);
        await Loop.Delay(Patience, unscaled: true, token);
        if (own != visit) return;
        isWaiting = false;
        if (touchDispatcher.Fingers.Any()) return;                        // whoever presses long asks for something else
        // something has come over it
        if (touchDispatcher.IsLocked || touchDispatcher.At(touchDispatcher.Mouse).FirstOrDefault()?.IsInside(Object) != true) return;
        (tell ?? ClickQuietly)();
        (own, isTelling) = (visit, tell is not null);
        await Loop.Until(() => own != visit || !touchDispatcher.At(touchDispatcher.Mouse).Any(hit => hit.IsInside(Object)), token);
        if (own != visit) return;
        isTelling = false;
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
    /// For what only tells something. What does something else tells it by itself.
    public static Button WithHoverTooltip(this Button button, Action? tell = null)
    {
        button.Object.Add(new HoverTooltip(button, tell));
        return button;
    }
}
