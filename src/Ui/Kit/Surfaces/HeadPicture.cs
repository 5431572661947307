using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Head and shoulders of somebody, without any ground.
sealed record HeadPicture(string Name) : DeferredWidgetSprite
{
    protected override void Draw(SurfacePainter pen, SKSize size) => pen.Portrait(Name, new RoundedBox(size, 0));
}
