using Game.Art;
using Infrastructure.Content;

namespace Game.HexIsland.Map;

/// How a ground of the islands looks, by its letter, and what grows or lies on it where nothing is to be won.
[Rows("island/looks", IsReadAlone = true)]
public sealed record HexGroundStyle(Tone Top, Tone Side, Tone Earth, string[] Props, float Zoom, Dictionary<string, Tone>? Tones)
{
    public static IReadOnlyDictionary<string, HexGroundStyle> All { get; } = ContentFile.Rows<HexGroundStyle>();
}
