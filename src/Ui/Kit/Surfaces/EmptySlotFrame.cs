/*
 * Fills a rounded area with a translucent dark colour and draws dashes along its outline.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The dashed outline of an empty slot.
sealed record EmptySlotFrame : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        // The inset is half the line's width of 6, which keeps the dashes inside the given size.
        var place = new RoundedRect(size, size.Width * .22f).Inset(3);
        using var outline = place.ToOutline();
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(outline);
        using var edge = builder.Detach();
        painter.Fill(place, RgbColor.Ink.Alpha(.45));
        painter.Line(edge, 6, (RgbColor)0xB79AE8, 18, 14);
    }
}
