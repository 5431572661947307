using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Campaign.Lands;

/// A red arrow that marks the next stage on the campaign's map.
sealed record CurrentStageArrow : WidgetSprite
{
    protected override float Reach => 14;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        using var arrow = SKPath.ParseSvgPathData("M52 108L8 52H32V10H72V52H96Z");
        painter.Line(arrow, 22, RgbColor.Ink);
        painter.Fill(arrow, new([(RgbColor)0xFFB199, (RgbColor)0xFF5F4A], [.16f, .17f]));
    }
}
