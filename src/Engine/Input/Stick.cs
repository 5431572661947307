using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Input;

/// Leads somebody by the thumb: it appears under it, and goes with it.
public sealed class Stick : Graphic, IPointerHandler, IDragHandler
{
    /// What is seen of it, in the middle of this area; the knob lies inside the ring.
    public required SceneObject Ring { get; init; }
    public required SceneObject Knob { get; init; }

    /// Up to 1 long; y upwards.
    public Vector2 Direction { get; private set; }

    float Reach => Ring.Size.X / 2;

    public override void Draw(SKCanvas canvas, Vector2 size) { }

    public void OnDown(Pointer pointer)
    {
        Ring.WorldPosition = this.WorldAt(pointer.Point);
        Ring.SetActive(true);
    }

    public void OnUp(Pointer pointer, bool inside) => OnDrop();
    public void OnGrab(Pointer pointer) => Ring.SetActive(true);

    public void OnDrag(Pointer pointer, Vector2 way)
    {
        var lead = (pointer.Point - pointer.Start) * new Vector2(1, -1) / Reach;
        Direction = lead.Length() > 1 ? Vector2.Normalize(lead) : lead;
        Knob.Position = Direction * Reach;
    }

    public void OnDrop()
    {
        Ring.SetActive(false);
        Direction = Knob.Position = default;
    }

    protected override void OnDisable() => OnDrop();
}
