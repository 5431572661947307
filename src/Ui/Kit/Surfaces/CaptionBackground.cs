using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The dark background of a short text in a scene.
sealed record CaptionBackground : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size) => painter.Fill(new RoundedRect(size, size.Height * .46f), RgbColor.Ink);
}
