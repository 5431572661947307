using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A single-coloured background for icons on light panels.
public sealed record IconBackground(RgbColor Tone) : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size) => painter.Fill(new RoundedRect(size, 34), Tone);
}
