using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The portrait of a character without a background.
sealed record HeadPicture(string Name) : AsyncWidgetSprite
{
    protected override void Draw(SurfacePainter pen, SKSize size) => pen.Portrait(Name, new RoundedRect(size, 0));
}
