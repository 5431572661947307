using Engine;
using Engine.Input;

namespace Game.Widgets.Presses;

/// A button that repeats its click while it is held down.
public sealed class HoldableButton : Button, IUpdate
{
    double? next;

    public event Action? onClickTick;

    /// Raised when the button is pressed while it is disabled.
    public event Action? onDisableClick;

    /// While the button is held, its click is repeated. These are the delay before the first repetition and the interval between the following ones, in
    /// seconds.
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

    /// Stops the repeated clicks of a button that is held down, until it is pressed again. Call it when nothing more can be selected.
    public void StopRepeating() => next = null;

    /// Repeats the click while the button is held, at most once per frame. Clicks that were missed during a long frame aren't made up for.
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
