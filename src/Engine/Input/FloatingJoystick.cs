using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Input;

/// An on-screen joystick that appears under the thumb and follows it.
public sealed class FloatingJoystick : Graphic, IPointerHandler, IDragHandler
{
    /// The visible ring, with the knob inside it. It stands in the middle of the joystick's area while unused.
    public required SceneObject Ring { get; init; }
    public required SceneObject Knob { get; init; }

    /// If true, the joystick is invisible, steers nothing and only reports taps.
    public bool IsHidden
    {
        get;
        set
        {
            field = value;
            Release();
        }
    }

    /// The direction in which the joystick is pushed, with a length of up to 1; y upwards.
    public Vector2 Direction { get; private set; }

    /// These values convert the distance of the joystick's knob from its centre to the length of Direction: the distance is multiplied by OutputScale and
    /// raised to the power of OutputExponent. The result is at least MinOutputMagnitude.
    public float OutputScale { get; init; } = 1;
    public float OutputExponent { get; init; } = 1;
    public float MinOutputMagnitude { get; init; }

    /// Raised when the player taps the joystick's area without moving the joystick.
    public event Action<Pointer>? Tapped;

    float Reach => Ring.Size.X / 2;

    /// The finger that holds the joystick's knob. Others are ignored.
    int? finger;

    public override void Draw(SKCanvas canvas, Vector2 size) { }

    public void OnDown(Pointer pointer) => Begin(pointer);

    public void OnUp(Pointer pointer, bool inside)
    {
        var isTap = inside && pointer.Finger == finger;
        OnDragEnd(pointer);
        if (isTap) Tapped?.Invoke(pointer);
    }

    public void OnDragStart(Pointer pointer) => Begin(pointer);

    public void OnDrag(Pointer pointer, Vector2 delta)
    {
        if (pointer.Finger != finger || IsHidden) return;
        var lead = (pointer.Point - pointer.Start) * new Vector2(1, -1) / Reach;
        if (lead.Length() > 1) lead = Vector2.Normalize(lead);
        Direction = Shape(lead);
        Knob.Position = lead * Reach;
    }

    public void OnDragEnd() => Release();

    public void OnDragEnd(Pointer pointer)
    {
        if (pointer.Finger == finger) Release();
    }

    public void OnWheel(Pointer pointer, float distance) { }

    protected override void OnDisable() => Release();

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

    void Release()
    {
        finger = null;
        Ring.SetActive(false);
        Direction = Knob.Position = default;
    }
}
