using Engine.Drawing;
using Infrastructure.Content;
using Infrastructure.Logging;

namespace Engine.Content;

/// Finds sprites by address: an image file in the content, else one that the game's painter draws, else a placeholder that names the missing sprite.
public static class Sprites
{
    const string Prefix = "Assets/";

    /// Draws sprites in code by address. Returns null for an unknown address.
    public static Func<string, StaticSprite?> Painter { private get; set; } = _ => null;

    public static StaticSprite Find(string address)
    {
        var path = address.StartsWith(Prefix) ? address[Prefix.Length..] : address;
        if (ContentFileReader.Exists(path)) return new ImageFileSprite(path);
        if (Painter(path) is { } staticSprite) return staticSprite;
        VududuzLogger.LogReportedErrorOnce($"There is no picture {address}", address);
        return new MissingSprite(path);
    }
}
