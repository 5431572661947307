using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A single-coloured background, for example below a landscape.
sealed record PlainBackground(RgbColor Tone) : WidgetSprite
{
    public override bool IsOpaque => true;
    protected override float Reach => 0;

    protected override void Draw(SurfacePainter painter, SKSize size) => painter.Canvas.DrawColor(Tone);
}
