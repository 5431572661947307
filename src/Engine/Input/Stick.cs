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

    /// The finger that leads; others have to wait.
    int? finger;

    public override void Draw(SKCanvas canvas, Vector2 size) { }

    public void OnDown(Pointer pointer) => Begin(pointer);

    public void OnUp(Pointer pointer, bool inside) => OnDrop(pointer);

    public void OnGrab(Pointer pointer) => Begin(pointer);

    public void OnDrag(Pointer pointer, Vector2 way)
    {
        if (pointer.Finger != finger) return;
        var lead = (pointer.Point - pointer.Start) * new Vector2(1, -1) / Reach;
        Direction = lead.Length() > 1 ? Vector2.Normalize(lead) : lead;
        Knob.Position = Direction * Reach;
    }

    public void OnDrop() => Let();

    public void OnDrop(Pointer pointer)
    {
        if (pointer.Finger == finger) Let();
    }

    /// A wheel leads nobody.
    public void OnWheel(Pointer pointer, float way) { }

    protected override void OnDisable() => Let();

    void Begin(Pointer pointer)
    {
        if (finger is not null) return;
        finger = pointer.Finger;
        Ring.WorldPosition = this.WorldAt(pointer.Start);
        Ring.SetActive(true);
    }

    void Let()
    {
        finger = null;
        Ring.SetActive(false);
        Direction = Knob.Position = default;
    }
}
