using Game.Art;
using Game.StaticData.Colors;
using SkiaSharp;

namespace Game.Kit;

public static class RgbaColorConversionExtensions
{
    /// Converts a colour of the content to one for drawing.
    public static SKColor ToSkColor(this RgbaColor color) => new(color.R, color.G, color.B, color.A);

    public static RgbColor ToRgbColor(this RgbaColor color) => color.R << 16 | color.G << 8 | color.B;
}
