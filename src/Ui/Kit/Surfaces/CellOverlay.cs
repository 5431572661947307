using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Darkens a cell, for example of a collected reward or a locked artifact slot, and shows an icon on it. TickSize is the size of the icon. Null adapts it to
/// the cell.
sealed record CellOverlay(float? TickSize = null, string Mark = "check") : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        painter.Fill(new RoundedRect(size, 30), RgbColor.Ink.Alpha(.55));
        painter.Icon(Mark, size.Width / 2, size.Height / 2, TickSize ?? size.Width * .64f);
    }
}
