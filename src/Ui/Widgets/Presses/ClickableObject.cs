using System.Numerics;
using Engine;
using Engine.Input;
using Engine.Typography;
using Infrastructure.Wiring;

namespace Game.Widgets.Presses;

/// Distinguishes clicks from long presses, for any object. Times don't depend on the game speed.
public sealed class ClickableObject : Component, IPointerHandler, ILongPressHandler
{
    const double LONG_CLICK_MIN_SEC = .3;
    const float Still = 15;
    [Inject] readonly TouchDispatcher touchDispatcher = null!;
    double? pressed;

    public event Action<SceneObject>? onObjectStartClick, onObjectClicked, onObjectEndClick, onObjectLongClicked;

    /// True if clicks also reach the objects behind this one.
    public bool shouldPassThrough { get; init; }

    /// The time in seconds after which a press counts as long.
    public float longClickTriggerTime { get; init; } = 1.5f;

    public void SimulatedClick() => onObjectClicked?.Invoke(Object);
    public void OnLongPress() => onObjectLongClicked?.Invoke(Object);
    public bool IsLink(Vector2 point) => Object.GetAll<Label>(includeInactive: false).Any(label => label.LinkUnder(point) is not null);

    public void OnDown(Pointer pointer)
    {
        pressed = Loop.UnscaledTime;
        onObjectStartClick?.Invoke(Object);
        if (onObjectLongClicked is not null) _ = Run(WaitForLongClick);
    }

    public void OnUp(Pointer pointer, bool inside)
    {
        var start = pressed;
        pressed = null;
        if (start is null || !inside || Vector2.Distance(pointer.Start, pointer.Point) >= Still) return;
        (Loop.UnscaledTime - start > LONG_CLICK_MIN_SEC ? onObjectLongClicked : onObjectClicked)?.Invoke(Object);
        if (shouldPassThrough) PassOn(pointer.Point);
        onObjectEndClick?.Invoke(Object);
    }

    /// Cancels the press, since a row of a list can contain another item afterwards.
    protected override void OnDisable() => pressed = null;

    /// Waits until the press counts as long. Releasing the object afterwards doesn't count as a click.
    async Task WaitForLongClick(CancellationToken token)
    {
        var start = pressed;
        await Loop.Delay(longClickTriggerTime, unscaled: true, token);
        if (start is null || pressed != start) return;
        pressed = null;
        onObjectLongClicked?.Invoke(Object);
        onObjectEndClick?.Invoke(Object);
    }

    /// Clicks the first clickable object behind this one.
    void PassOn(Vector2 point)
    {
        if (touchDispatcher.At(point).FirstOrDefault(hit => hit != Object) is not { } below) return;
        for (var o = below; o is not null; o = o.Parent)
        {
            if (o.Get<Button>() is { } button) button.Click();
            else if (o.Get<ClickableObject>() is { } other) other.SimulatedClick();
            else continue;
            return;
        }
    }
}
