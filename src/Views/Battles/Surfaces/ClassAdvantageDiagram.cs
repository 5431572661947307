/*
 * Draws arrows and class icons at fixed coordinates, scaled to the widget.
 */
using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Battles.Surfaces;

/// Shows which class is strong against which. Valor is neutral, in the centre.
sealed record ClassAdvantageDiagram : WidgetSprite
{
    const float DrawnWidth = 150;

    protected override float Reach => 10;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        // Only the width sets the scale: at a width of 300 it is 2, so x = 75 lands in the middle
        // at 150.
        painter.Canvas.Scale(size.Width / DrawnWidth);
        using var arrows = SKPath.ParseSvgPathData(
            "M96 46L116 80M118 66L117 82L102 78M92 118L62 118M73 107L60 118L73 129M34 82L52 50M38 54L53 47L56 63");
        // The wide dark line goes first, so the white one leaves a border of (14 - 6) / 2 = 4 on
        // both sides.
        painter.Line(arrows, 14, RgbColor.Ink);
        painter.Line(arrows, 6, RgbColor.White);
        painter.Icon("faith", 75, 28, 62);
        painter.Icon("force", 122, 114, 62);
        painter.Icon("wisdom", 28, 114, 62);
        painter.Icon("valor", 75, 86, 40);
    }
}
