using SkiaSharp;

namespace Engine.Drawing;

/// A branch that fades, changes its colours and takes touches as one.
public sealed class Group : ViewTransform
{
    readonly TintPaint tintPaint = new();

    /// From 0 to 1. What can't be seen still takes touches.
    public float Alpha { get; set; } = 1;

    public Material? Material { get; set; }

    /// Nothing in it is drawn farther than this from its rectangle, so no more than that has to be mixed anew while it is half seen.
    public float Reach { get; init; } = float.PositiveInfinity;

    /// Without it, touches fall through to what lies below.
    public bool BlocksTouches { get; set; } = true;

    /// Without it, buttons inside stay quiet.
    public bool Interactable { get; set; } = true;

    /// In a group that isn't interactable.
    internal static bool IsQuiet(SceneObject? o)
    {
        while (o is not null && o.Get<Group>() is not { IsOn: true, Interactable: false }) o = o.Parent;
        return o is not null;
    }

    protected override bool IsClear => Alpha >= 1 && Material is null;

    internal override View Change(View view) => base.Change(view) with
    {
        IsSeen = view.IsSeen && Alpha > 0,
        IsTouchable = view.IsTouchable && BlocksTouches,
    };

    internal override void Open(SKCanvas canvas, SKMatrix place)
    {
        var (paint, size) = (tintPaint.Fade(Alpha, Material), Object.Size);
        if (float.IsFinite(Reach)) canvas.SaveLayer(place.MapRect(SKRect.Inflate(SKRect.Create(size.X, size.Y), Reach, Reach)), paint);
        else canvas.SaveLayer(paint);
    }

    internal override void Close(SKCanvas canvas, SKMatrix place) => canvas.Restore();
}
