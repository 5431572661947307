/*
 * Draws an egg icon through a clip that keeps only the part above or below a zigzag line near the
 * middle.
 */
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Summons.Reveal;

/// The upper or lower half of a broken egg.
sealed record EggShellPicture(string Egg, bool IsUpper) : WidgetSprite
{
    const int Teeth = 7;

    protected override float Reach => 16;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var (width, middle, tooth) = (size.Width, size.Height * .52f, size.Height * .05f);
        using var builder = new SKPathBuilder();
        var edge = IsUpper ? -Reach : size.Height + Reach;
        builder.MoveTo(-Reach, edge);
        // Both halves use the same line, so their edges fit together. At a size of 330, its eight
        // points alternate between y 188.1 and 155.1.
        for (var i = 0; i <= Teeth; i++) builder.LineTo(-Reach + (width + 2 * Reach) * i / Teeth, middle + (i % 2 == 0 ? tooth : -tooth));
        builder.LineTo(width + Reach, edge);
        builder.Close();
        using var half = builder.Detach();
        painter.Canvas.Save();
        painter.Canvas.ClipPath(half, SKClipOperation.Intersect, antialias: true);
        painter.Icon(Egg, width / 2, size.Height / 2, width);
        painter.Canvas.Restore();
    }
}
