/*
 * Draws a blurred golden box and a white one, both larger than the cell, while a clip keeps the
 * cell itself free.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The highlight around a selected cell: a white border with a golden glow.
sealed record SelectionRing(float Roundness = 30) : WidgetSprite
{
    protected override float Reach => 60;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var cell = new RoundedRect(size, Roundness);
        using var inside = cell.ToOutline();
        using var glow = cell.Inset(-10).ToOutline();
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 16);
        using var paint = new SKPaint { IsAntialias = true, Color = (RgbColor)0xFFD23E, MaskFilter = blur };
        // Has to come before both drawing calls, otherwise they would cover the cell's content. Of
        // the white box, only a ring 7 wide outside the cell remains.
        painter.Canvas.ClipRoundRect(inside, SKClipOperation.Difference, true);
        painter.Canvas.DrawRoundRect(glow, paint);
        painter.Fill(cell.Inset(-7), RgbColor.White);
    }
}
