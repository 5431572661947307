/*
 * Stacks a shadow, a cream card, a blue cover with a dotted seam and a central disc with a star,
 * each over the one before.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The back of all stickers.
public sealed record StickerBack : WidgetSprite
{
    protected override float Reach => 30;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var card = new RoundedRect(size, 38);
        painter.Fill(card.Lower(14), new SKColor(18, 8, 42, 128));
        painter.Frame(card, (RgbColor)0xFFF6E0, border: 9);
        // The inset of 20 includes the card's border of 9, so 11 of cream stay visible around the
        // cover.
        var cover = painter.Frame(card.Inset(20) with { Corners = 26 }, Gradient.Down(0x5E92EA, 0x3C6CCB));
        using var outline = cover.Inset(20).ToOutline();
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(outline);
        using var seam = builder.Detach();
        // Dashes of length 1 with the painter's round caps become dots, one every 18 units.
        painter.Line(seam, 7, (RgbColor)0xA9D2FF, 1, 17);
        var (middle, reach) = (new SKPoint(size.Width / 2, size.Height / 2), size.Width * .24f);
        // Inflates an empty rectangle at the middle, so the disc's radius is 24% of the width.
        using var disc = SurfacePainter.Oval(SKRect.Inflate(new(middle.X, middle.Y, middle.X, middle.Y), reach, reach));
        painter.Fill(disc, Palette.Ivory);
        painter.Line(disc, 7, RgbColor.Ink);
        painter.Icon("star", middle.X, middle.Y, reach * 1.5f);
    }
}
