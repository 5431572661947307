using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Input;

/// Leads somebody by the thumb: it appears under it, and goes with it.
public sealed class FloatingJoystick : Graphic, IPointerHandler, IDragHandler
{
    /// What is seen of it, in the middle of this area; the knob lies inside the ring.
    public required SceneObject Ring { get; init; }
    public required SceneObject Knob { get; init; }

    /// Hidden, it leads nobody, and only notices taps.
    public bool IsHidden
    {
        get;
        set
        {
            field = value;
            Let();
        }
    }

    /// Up to 1 long; y upwards.
    public Vector2 Direction { get; private set; }

    /// How strongly it leads, for the share of its way that the knob has gone: stretched, then bent, and never less than this.
    public float OutputScale { get; init; } = 1;
    public float OutputExponent { get; init; } = 1;
    public float MinOutputMagnitude { get; init; }

    /// Where it hasn't led anywhere.
    public event Action<Pointer>? Tapped;

    float Reach => Ring.Size.X / 2;

    /// The finger that leads; others have to wait.
    int? finger;

    public override void Draw(SKCanvas canvas, Vector2 size) { }

    public void OnDown(Pointer pointer) => Begin(pointer);

    public void OnUp(Pointer pointer, bool inside)
    {
        var isTap = inside && pointer.Finger == finger;
        OnDrop(pointer);
        if (isTap) Tapped?.Invoke(pointer);
    }

    public void OnGrab(Pointer pointer) => Begin(pointer);

    public void OnDrag(Pointer pointer, Vector2 way)
    {
        if (pointer.Finger != finger || IsHidden) return;
        var lead = (pointer.Point - pointer.Start) * new Vector2(1, -1) / Reach;
        if (lead.Length() > 1) lead = Vector2.Normalize(lead);
        Direction = Shape(lead);
        Knob.Position = lead * Reach;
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
        Ring.SetActive(!IsHidden);
    }

    Vector2 Shape(Vector2 lead)
    {
        if (lead == default) return lead;
        var strength = MathF.Pow(Math.Clamp(lead.Length() * OutputScale, 0, 1), OutputExponent);
        return Vector2.Normalize(lead) * Math.Clamp(strength, MinOutputMagnitude, 1);
    }

    void Let()
    {
        finger = null;
        Ring.SetActive(false);
        Direction = Knob.Position = default;
    }
}
