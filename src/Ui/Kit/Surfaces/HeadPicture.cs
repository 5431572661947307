using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The portrait of a character without a background.
sealed record HeadPicture(string Name) : AsyncWidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size) => painter.Portrait(Name, new RoundedRect(size, 0));
}
