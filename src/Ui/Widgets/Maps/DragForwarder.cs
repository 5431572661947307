using System.Numerics;
using Engine;
using Engine.Input;

namespace Game.Widgets.Maps;

/// Passes drags to the map behind an object, so that the player can also start them there.
public sealed class DragForwarder : Component, IDragHandler
{
    public required IDragHandler below { get; init; }

    public bool Goes(bool upOrDown) => below.Goes(upOrDown);
    public void OnGrab(Pointer pointer) => below.OnGrab(pointer);
    public void OnDrag(Pointer pointer, Vector2 way) => below.OnDrag(pointer, way);
    public void OnDrop() => below.OnDrop();
    public void OnDrop(Pointer pointer) => below.OnDrop(pointer);
    public void OnWheel(Pointer pointer, float way) => below.OnWheel(pointer, way);
}
