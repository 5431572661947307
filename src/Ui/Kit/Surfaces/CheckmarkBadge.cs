using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A check mark for selected objects.
sealed record CheckmarkBadge : WidgetSprite
{
    protected override void Draw(SurfacePainter pen, SKSize size)
    {
        var disc = pen.Frame(new(size, size.Height / 2), Gradient.Down(0xA6E85A, 0x4FB53A));
        pen.Edge(disc, 5, SKColors.White.WithAlpha(128));
        pen.Icon("check", size.Width / 2, size.Height / 2, size.Width * .69f);
    }
}
