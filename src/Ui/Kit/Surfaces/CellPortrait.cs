using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Head and shoulders of a hero or a dragon, cut to the inside of a cell.
sealed record CellPortrait(string Name) : DeferredWidgetSprite
{
    protected override void Draw(SurfacePainter pen, SKSize size) => pen.Portrait(Name, new RoundedBox(size, 20));
}
