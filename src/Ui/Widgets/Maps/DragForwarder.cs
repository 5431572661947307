using System.Numerics;
using Engine;
using Engine.Input;

namespace Game.Widgets.Maps;

/// Passes drags to the map behind an object, so that the player can also start them there.
public sealed class DragForwarder : Component, IDragHandler
{
    public required IDragHandler below { get; init; }

    public bool CanDrag(bool upOrDown) => below.CanDrag(upOrDown);
    public void OnDragStart(Pointer pointer) => below.OnDragStart(pointer);
    public void OnDrag(Pointer pointer, Vector2 delta) => below.OnDrag(pointer, delta);
    public void OnDragEnd() => below.OnDragEnd();
    public void OnDragEnd(Pointer pointer) => below.OnDragEnd(pointer);
    public void OnWheel(Pointer pointer, float distance) => below.OnWheel(pointer, distance);
}
