using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Stickers;

/// A torn sticker pack, or the strip that was torn off.
sealed record TornPackPicture(string Pack, bool IsStrip) : WidgetSprite
{
    const int Teeth = 8;

    /// The height at which the sticker pack is torn open, as a share of the pack's height, measured from the top.
    const float TearAt = .27f;

    protected override float Reach => 16;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var (middle, tooth) = (size.Height * TearAt, size.Height * .035f);
        using var builder = new SKPathBuilder();
        var edge = IsStrip ? -Reach : size.Height + Reach;
        builder.MoveTo(-Reach, edge);
        for (var i = 0; i <= Teeth; i++) builder.LineTo(-Reach + (size.Width + 2 * Reach) * i / Teeth, middle + (i % 2 == 0 ? tooth : -tooth));
        builder.LineTo(size.Width + Reach, edge);
        builder.Close();
        using var part = builder.Detach();
        using var outlinePaint = new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = size.Width * .05f,
            Color = RgbColor.Ink,
            BlendMode = SKBlendMode.SrcATop
        };
        painter.Canvas.SaveLayer(null);
        painter.Canvas.ClipPath(part, SKClipOperation.Intersect, antialias: true);
        painter.Icon(Pack, size.Width / 2, size.Height / 2, size.Width);
        painter.Canvas.DrawPath(part, outlinePaint);                           // only drawn on the pack itself
        painter.Canvas.Restore();
    }
}
