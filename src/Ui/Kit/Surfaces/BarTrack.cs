using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

sealed record BarTrack : WidgetSprite
{
    protected override float Reach => 5;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var trough = new RoundedRect(size, size.Height / 2);
        painter.Fill(trough.Lower(3), SKColors.White.WithAlpha(38));
        painter.Frame(trough, (RgbColor)0x2A1B42, border: 5);
    }
}
