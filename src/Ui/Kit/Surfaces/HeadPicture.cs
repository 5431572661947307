using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The portrait of a character without a background.
sealed record HeadPicture(string Name) : DeferredWidgetSprite
{
    protected override void Draw(SurfacePainter pen, SKSize size) => pen.Portrait(Name, new RoundedBox(size, 0));
}
