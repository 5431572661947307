using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The icon of the application: a crown on a purple background.
public sealed record AppIcon : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        painter.Fill(new RoundedRect(size, size.Width * .22f), new Gradient([(RgbColor)0x8E5FD8, (RgbColor)0x3D2B63]));
        painter.Icon("crown", size.Width / 2, size.Height / 2, size.Width * .84f);
    }
}
