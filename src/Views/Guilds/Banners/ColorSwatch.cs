using Game.Kit.Surfaces;
using Game.StaticData.Colors;
using SkiaSharp;

namespace Game.Guilds.Banners;

/// A colour in the selection for guild banners.
sealed record ColorSwatch(RgbaColor Color) : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
        => painter.Frame(new(size, size.Width / 2), new SKColor(Color.R, Color.G, Color.B, Color.A));
}
