using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Summons.Reveal;

/// A single colour, used for darkness and flashes.
sealed record SolidColorPicture(RgbColor Tone) : WidgetSprite
{
    protected override float Reach => 0;

    protected override void Draw(SurfacePainter painter, SKSize size) => painter.Canvas.DrawColor(Tone);
}
