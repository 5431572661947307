using Game.Art;
using Game.StaticData.Colors;
using SkiaSharp;

namespace Game.Kit;

public static class RgbaColorExtensions
{
    /// A colour of the game's data, to draw with.
    public static SKColor ToPaint(this RgbaColor color) => new(color.R, color.G, color.B, color.A);

    public static Tone ToTone(this RgbaColor color) => color.R << 16 | color.G << 8 | color.B;
}
