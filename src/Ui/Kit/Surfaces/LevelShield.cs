/*
 * Paints a golden rim, a blue field and a lighter left half from fixed paths, one above the other.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The golden shield for the player's level.
sealed record LevelShield : WidgetSprite
{
    protected override float Reach => 12;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        // The paths are drawn for 172 x 190. Both axes scale separately, so other proportions
        // distort the shield and its lines.
        painter.Canvas.Scale(size.Width / 172, size.Height / 190);
        using var rim = SKPath.ParseSvgPathData("M6 12Q86-2 166 12V108Q166 156 86 186Q6 156 6 108Z");
        using var field = SKPath.ParseSvgPathData("M20 24Q86 12 152 24V104Q152 142 86 168Q20 142 20 104Z");
        using var gleam = SKPath.ParseSvgPathData("M25 28Q56 22 86 22V162Q25 138 25 104Z");
        painter.Fill(rim, Gradient.Down(0xFFE9A0, 0xF19A2D));
        painter.Line(rim, 5, RgbColor.Ink);
        painter.Fill(field, Gradient.Down(0x6FB8FA, 0x3F62D0));
        painter.Fill(gleam, Gradient.Down(0x9FDCFF, 0x4B78E0));
        // Comes last, because the gleam would otherwise cover part of this outline.
        painter.Line(field, 3.5f, RgbColor.Ink);
    }
}
