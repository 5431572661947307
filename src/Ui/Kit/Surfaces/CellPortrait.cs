using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The portrait of a hero or dragon, cropped to the inner area of a cell.
sealed record CellPortrait(string Name) : AsyncWidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size) => painter.Portrait(Name, new RoundedRect(size, 20));
}
