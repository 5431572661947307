/*
 * Paints a vertical gradient that ends in the colour behind the list.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Fades out the lower end of a list.
sealed record ListBottomFade(RgbColor? Ground = null) : WidgetSprite
{
    public static readonly RgbColor Dark = 0x2C1E47;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var background = Ground ?? Dark;
        // Starts with the same colour at alpha 0, so only the opacity changes.
        painter.Fill(new RoundedRect(size, 0), new Gradient([background.Alpha(0), background]));
    }
}
