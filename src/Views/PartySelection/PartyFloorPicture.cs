using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.PartySelection;

/// The round floor on which the heroes stand in the party selection.
sealed record PartyFloorPicture : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var (width, height) = (size.Width, size.Height);
        // At width 720 the curve runs from (-10, 60) to (730, 60) and peaks at y = 25, halfway to
        // its control point. The other sides lie 10 outside, which keeps their outline out of the
        // picture.
        using var floor = SurfacePainter.Path($"M-10 60Q{width / 2} -10 {width + 10} 60V{height + 10}H-10Z");
        using var edge = SurfacePainter.Path($"M-10 70Q{width / 2} 0 {width + 10} 70");
        painter.Fill(floor, Gradient.Down(0x7A64B4, 0x3A2960));
        painter.Line(floor, 7, RgbColor.Ink);
        painter.Line(edge, 6, (RgbColor)0xB79AE8);
    }
}
