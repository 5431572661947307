using Game.StaticData.Colors;
using SkiaSharp;

namespace Game.Kit;

public static class ColorWords
{
    /// A colour of the game's data, to draw with.
    public static SKColor ToPaint(this LibraryColor color) => new(color.R, color.G, color.B, color.A);
}
