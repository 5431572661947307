using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The background of a progress bar. With IsNotched, its end is cut like a pennant.
sealed record BarTrack(bool IsNotched = false) : WidgetSprite
{
    const float Border = 5;

    protected override float Reach => 5;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var trough = new RoundedRect(size, size.Height / 2);
        if (!IsNotched)
        {
            painter.Fill(trough.Lower(3), SKColors.White.WithAlpha(38));
            painter.Frame(trough, (RgbColor)0x2A1B42, Border);
            return;
        }
        using var outside = Pennant(trough.Rect);
        using var inside = Pennant(trough.Inset(Border).Rect);
        painter.Fill(outside, RgbColor.Ink);
        painter.Fill(inside, (RgbColor)0x2A1B42);
    }

    /// The outline of a bar that is round at its start and notched at its end.
    internal static SKPath Pennant(SKRect place)
    {
        var (round, notch) = (place.Height / 2, Math.Min(BarFill.End, place.Height * .45f));
        return SurfacePainter.Path($"""
            M{place.Left + round} {place.Top}H{place.Right}L{place.Right - notch} {place.MidY}L{place.Right} {place.Bottom}H{place.Left + round}
            A{round} {round} 0 0 1 {place.Left + round} {place.Top}Z
            """);
    }
}
