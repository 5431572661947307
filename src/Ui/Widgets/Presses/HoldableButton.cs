using Engine;
using Engine.Input;

namespace Game.Widgets.Presses;

/// Clicks once when it is pressed, and again and again as long as it is held.
public sealed class HoldableButton : Button, IUpdate
{
    double? next;

    public event Action? onClickTick;

    /// Pressed while it is not interactable.
    public event Action? onDisableClick;

    /// In seconds, until it begins to repeat, and then from one to the next.
    public float initialTickTime { get; init; } = 1;
    public float tickIntervalTime { get; init; } = .2f;

    public override void OnDown(Pointer pointer)
    {
        base.OnDown(pointer);
        if (!IsPressed)
        {
            onDisableClick?.Invoke();
            return;
        }
        next = Loop.Time + initialTickTime;
        onClickTick?.Invoke();
    }

    /// Whoever holds it has got all there is: only another press clicks again.
    public void StopRepeating() => next = null;

    /// One at most in a frame: after a long one the others follow.
    public void Update()
    {
        if (next is not { } due || !Interactable || Loop.Time < due) return;
        next = due + tickIntervalTime;
        onClickTick?.Invoke();
    }

    public override void OnUp(Pointer pointer, bool inside)
    {
        next = null;
        base.OnUp(pointer, inside);
    }

    protected override void OnDisable()
    {
        next = null;
        base.OnDisable();
    }
}
