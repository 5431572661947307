using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The background of a tooltip. Point is the position of its tip on the upper or lower edge, between 0 and 1.
sealed record TooltipBackground(float Point, bool PointsDown = false) : WidgetSprite
{
    protected override float Reach => 34;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        painter.Frame(new(size, 32), Palette.Ivory);
        using var tip = SKPath.ParseSvgPathData("M-28 0L-3-25Q0-28 3-25L28 0L20 12H-20Z");
        using var sides = SKPath.ParseSvgPathData("M-28 0L-3-25Q0-28 3-25L28 0");
        painter.Canvas.Translate(size.Width * Point, PointsDown ? size.Height - 2 : 2);
        painter.Canvas.Scale(1, PointsDown ? -1 : 1);
        painter.Fill(tip, Palette.Ivory);
        painter.Line(sides, 6, RgbColor.Ink);
    }
}
