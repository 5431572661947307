using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The green right end of a currency bar, for the plus icon.
sealed record PlusButtonBackground : WidgetSprite
{
    protected override void Draw(SurfacePainter pen, SKSize size)
    {
        var radius = size.Height / 2;
        var end = pen.Frame(new(size, new CornerRadii(0, radius, radius, 0)), Gradient.Face(Palette.Green), border: 5);
        pen.Edge(end, 4, SKColors.White.WithAlpha(115));
    }
}
