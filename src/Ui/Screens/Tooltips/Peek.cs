using Engine;
using Engine.Audio;
using Engine.Input;
using Infrastructure.Wiring;

namespace Game.Screens.Tooltips;

/// The card that a click shows comes by itself where the mouse rests, and goes with the mouse.
public sealed class Peek(Button button) : Component, IHoverHandler
{
    const double Patience = .45;

    [Inject] readonly Touches touches = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    bool isWaiting;
    int visit;

    public void OnEnter(Pointer pointer) => _ = Run(Show);

    /// Also when the card comes, which lies over all.
    public void OnExit()
    {
        if (isWaiting) visit++;
    }

    /// After a real click the card stays.
    protected override void OnCreate() => button.Clicked += () => visit++;

    async Task Show(CancellationToken token)
    {
        (var own, isWaiting) = (++visit, true);
        await Loop.Delay(Patience, unscaled: true, token);
        if (own != visit) return;
        isWaiting = false;
        ClickQuietly();
        own = visit;
        await Loop.Until(() => own != visit || !touches.At(touches.Mouse).Any(hit => hit.IsInside(Object)), token);
        if (own == visit) tooltips.DismissTooltip();
    }

    void ClickQuietly()
    {
        var sound = Object.Get<ClickSound>();
        sound?.Enabled = false;
        button.Click();
        sound?.Enabled = true;
    }
}

public static class PeekWords
{
    /// For what only tells something.
    public static Button Peeks(this Button button)
    {
        button.Object.Add(new Peek(button));
        return button;
    }
}
