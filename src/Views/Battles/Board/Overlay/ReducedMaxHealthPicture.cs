using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Battles.Board.Overlay;

/// The pattern over the part of a health bar that can't be filled, because the character's maximum health is reduced.
sealed record ReducedMaxHealthPicture : WidgetSprite
{
    public static readonly ReducedMaxHealthPicture One = new();
    const float Step = 13;

    protected override float Reach => 0;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var bar = new RoundedRect(size, size.Height / 2);
        using var outline = bar.ToOutline();
        painter.Fill(bar, RgbColor.Ink);
        painter.Canvas.ClipRoundRect(outline, antialias: true);
        for (var x = -size.Height; x < size.Width; x += Step) painter.Canvas.Line(VectorPath.Line(x, size.Height, x + size.Height, 0), 4, (RgbColor)0x6B5F88);
    }
}
