using SkiaSharp;

namespace Engine.Drawing;

/// Fades and tints an object with all its descendants, and controls whether they can be touched.
public sealed class Group : SubtreeRenderTransform
{
    readonly TintPaint tintPaint = new();

    /// Opacity from 0 to 1. At 0 it still takes touches.
    public float Alpha { get; set; } = 1;

    public Material? Material { get; set; }

    /// How far content may be drawn outside of its rectangle. A smaller value makes fading cheaper.
    public float Overflow { get; init; } = float.PositiveInfinity;

    /// If false, touches go through the group to what lies below.
    public bool BlocksTouches { get; set; } = true;

    /// If false, buttons inside the group don't react.
    public bool Interactable { get; set; } = true;

    /// True if the object is in a group that isn't interactable.
    internal static bool IsDisabled(SceneObject? o)
    {
        while (o is not null && o.Get<Group>() is not { IsOn: true, Interactable: false }) o = o.Parent;
        return o is not null;
    }

    protected override bool IsIdentity => Alpha >= 1 && Material is null;

    internal override View Change(View view) => base.Change(view) with
    {
        IsSeen = view.IsSeen && Alpha > 0,
        IsTouchable = view.IsTouchable && BlocksTouches,
    };

    internal override void Open(SKCanvas canvas, SKMatrix place)
    {
        var (paint, size) = (tintPaint.Fade(Alpha, Material), Object.Size);
        if (float.IsFinite(Overflow)) canvas.SaveLayer(place.MapRect(SKRect.Inflate(SKRect.Create(size.X, size.Y), Overflow, Overflow)), paint);
        else canvas.SaveLayer(paint);
    }

    internal override void Close(SKCanvas canvas, SKMatrix place) => canvas.Restore();
}
