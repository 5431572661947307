using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The dark, transparent background of an icon with a short text.
sealed record ChipBackground(RgbColor? Color = null) : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
        => painter.Fill(new RoundedRect(size, size.Height / 2), (Color ?? RgbColor.Ink).Alpha(.66));
}
