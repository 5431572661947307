using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A quiet ground for an icon on parchment.
public sealed record SoftBackground(Tone Tone) : WidgetSprite
{
    protected override void Draw(SurfacePainter pen, SKSize size) => pen.Fill(new RoundedBox(size, 34), Tone);
}
