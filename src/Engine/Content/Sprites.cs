using Engine.Drawing;
using Infrastructure.Content;
using Infrastructure.Logging;

namespace Engine.Content;

/// Pictures by their addresses: a file of the content, else what the game paints for one, else a sign that names what is missing.
public static class Sprites
{
    const string Prefix = "Assets/";

    /// Gives nothing for an address that it doesn't know.
    public static Func<string, StaticSprite?> Painter { private get; set; } = _ => null;

    public static StaticSprite Find(string address)
    {
        var path = address.StartsWith(Prefix) ? address[Prefix.Length..] : address;
        if (ContentFile.Exists(path)) return new ImageFileSprite(path);
        if (Painter(path) is { } staticSprite) return staticSprite;
        VududuzLogger.LogReportedErrorOnce($"There is no picture {address}", address);
        return new MissingSprite(path);
    }
}
