using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The green right end of a currency bar, for the plus icon.
sealed record PlusButtonBackground : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var radius = size.Height / 2;
        var end = painter.Frame(new(size, new CornerRadii(0, radius, radius, 0)), Gradient.Face(Palette.Green), border: 5);
        painter.Edge(end, 4, SKColors.White.WithAlpha(115));
    }
}
