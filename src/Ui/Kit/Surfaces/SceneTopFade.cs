using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Dark at the upper edge, so that what stands there can be read over any scene.
sealed record SceneTopFade : WidgetSprite
{
    static readonly Tone dark = 0x1E0E32;

    protected override float Reach => 0;

    protected override void Draw(SurfacePainter pen, SKSize size) => pen.Fill(new RoundedBox(size, 0), new Gradient([dark.Alpha(.72), dark.Alpha(0)]));
}
