using Game.Art;
using Infrastructure.Content;

namespace Game.HexIsland.Map;

/// The appearance of a type of ground, named by its letter on the map. Props are decorations for tiles without a function, Zoom is their size, and Tones
/// replaces some of their colours.
[Rows("island/looks", IsReadAlone = true)]
public sealed record HexGroundStyle(RgbColor Top, RgbColor Side, RgbColor Earth, string[] Props, float Zoom, Dictionary<string, RgbColor>? Tones)
{
    public static IReadOnlyDictionary<string, HexGroundStyle> All { get; } = ContentFileReader.Rows<HexGroundStyle>();
}
