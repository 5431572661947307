using SkiaSharp;

namespace Engine.Drawing;

/// Shows its branch only where a picture is, in the size of its object.
public sealed class Mask(Still shape) : Lens
{
    static readonly SKPaint keep = new() { BlendMode = SKBlendMode.DstIn }, cut = new() { BlendMode = SKBlendMode.DstOut };

    /// Shows it everywhere else: the picture is a hole.
    public bool IsInverse { get; init; }

    protected override bool IsClear => false;

    internal override void Open(SKCanvas canvas, SKMatrix place)
    {
        canvas.Save();
        if (!IsInverse) Clip(canvas, place);
        canvas.SaveLayer(null);
    }

    internal override void Close(SKCanvas canvas, SKMatrix place)
    {
        canvas.Concat(place);
        Object.Scene!.Pictures.Draw(canvas, shape, Object.Size, IsInverse ? cut : keep);
        canvas.Restore();
        canvas.Restore();
    }

    void Clip(SKCanvas canvas, SKMatrix place)
    {
        var before = canvas.TotalMatrix;
        canvas.Concat(place);
        canvas.ClipRect(SKRect.Create(Object.Size.X, Object.Size.Y));
        canvas.SetMatrix(before);
    }
}
