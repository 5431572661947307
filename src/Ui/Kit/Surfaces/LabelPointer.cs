using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The pointer below a floating text, which shows to whom the text belongs.
sealed record LabelPointer(SKColor Color) : WidgetSprite
{
    protected override float Reach => 6;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        using var tip = SurfacePainter.Path($"M0 0H{size.Width}L{size.Width / 2} {size.Height}Z");
        painter.Line(tip, 11, RgbColor.Ink);
        painter.Fill(tip, Color);
    }
}
