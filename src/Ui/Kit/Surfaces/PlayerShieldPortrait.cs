/*
 * Paints the rim and field of a shield, then the hero's figure clipped to the field, and finally
 * the field's outline.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The portrait of the hero that a player has chosen as his avatar, in a golden shield.
sealed record PlayerShieldPortrait(string Name) : AsyncWidgetSprite
{
    const float DrawnWidth = 172.5f;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        painter.Canvas.Scale(size.Width / DrawnWidth);
        using var rim = SKPath.ParseSvgPathData("M6 12Q86-2 166 12V108Q166 156 86 186Q6 156 6 108Z");
        using var field = SKPath.ParseSvgPathData("M20 24Q86 12 152 24V104Q152 142 86 168Q20 142 20 104Z");
        painter.Fill(rim, Gradient.Down(0xFFE9A0, 0xF19A2D));
        painter.Line(rim, 7, RgbColor.Ink);
        painter.Fill(field, Gradient.Down(0x8FD3FF, 0x4B78E0));
        painter.Canvas.Save();
        painter.Canvas.ClipPath(field, SKClipOperation.Intersect, true);
        // The figure's origin lies below the field, which ends at 168, so the clip cuts off the
        // lower part of the figure.
        painter.Canvas.Translate(84, 216);
        painter.Canvas.Scale(2.35f);
        Cast.Figure(Name).Draw(painter.Canvas, hasShadow: false);
        painter.Canvas.Restore();
        // Drawn after Restore, so that it is neither clipped nor scaled with the figure, and
        // covers the figure's cut edge.
        painter.Line(field, 5, RgbColor.Ink);
    }
}
