using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Darkens the upper part of a scene, so that text in front of it is readable.
sealed record SceneTopFade : WidgetSprite
{
    static readonly RgbColor dark = 0x1E0E32;

    protected override float Reach => 0;

    protected override void Draw(SurfacePainter painter, SKSize size) => painter.Fill(new RoundedRect(size, 0), new Gradient([dark.Alpha(.72), dark.Alpha(0)]));
}
