using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Head and shoulders of a hero or a dragon, cut to the inside of a cell.
sealed record CellPortrait(string Name) : Likeness
{
    protected override void Draw(Pen pen, SKSize size) => pen.Portrait(Name, new RoundBox(size, 20));
}
