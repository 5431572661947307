/*
 * Carries one finger's touch from Begin through Move to End or Cancel, first as a press and then
 * perhaps as a drag. When a drag begins, the pressed handler is released as not inside, and later
 * moves go to the drag handler.
 */
using System.Numerics;

namespace Engine.Input;

/// A finger that is down, from its first touch to its end.
sealed class Press(Pointer pointer, IPointerHandler? pressed, IReadOnlyList<IDragHandler> draggable)
{
    IDragHandler? dragged;
    Vector2 last = pointer.Point;

    public Pointer Pointer { get; private set; } = pointer;

    /// The handler that was pressed. Null after its release.
    public IPointerHandler? Pressed { get; private set; } = pressed;

    public void Begin() => Pressed?.OnDown(Pointer);

    public void Move(Vector2 point, float dragThreshold)
    {
        Pointer = Pointer with { Point = point };
        // A pressed handler whose OnMove returns true keeps the press from becoming a drag.
        if (dragged is null && Pressed?.OnMove(Pointer) != true && Vector2.Distance(point, Pointer.Start) >= dragThreshold) Grab(point - Pointer.Start);
        if (dragged is not Component { IsOn: true }) return;
        // Y is flipped to point upwards: moving from y 100 to y 90 gives +10.
        dragged.OnDrag(Pointer, new(point.X - last.X, last.Y - point.Y));
        last = point;
    }

    public void End(Vector2 point, bool inside)
    {
        Pointer = Pointer with { Point = point };
        Drop();
        LetGo(inside);
    }

    /// Ends the press without a click.
    public void Cancel()
    {
        Drop();
        LetGo(inside: false);
    }

    void Grab(Vector2 delta)
    {
        if (draggable.For(upOrDown: MathF.Abs(delta.Y) >= MathF.Abs(delta.X)) is not { } handler) return;
        LetGo(inside: false);
        dragged = handler;
        dragged.OnDragStart(Pointer);
    }

    void Drop()
    {
        // Cleared before the call, so that a nested End or Cancel can't end the same drag twice.
        var handler = dragged;
        dragged = null;
        handler?.OnDragEnd(Pointer);
    }

    void LetGo(bool inside)
    {
        var handler = Pressed;
        Pressed = null;
        handler?.OnUp(Pointer, inside);
    }
}
