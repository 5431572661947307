using System.Collections.Concurrent;
using Infrastructure.Content;

namespace Game.Art;

/// The drawings kept as data, by name. Each is read when it is first asked for.
public static class DrawingLibrary
{
    static readonly ConcurrentDictionary<string, VectorDrawing> sketches = [];
    static readonly ConcurrentDictionary<string, Prop> props = [];

    /// On a square from -33 to 33.
    public static VectorDrawing Icon(string name) => Get($"icons/{name}");
    public static bool HasIcon(string name) => ContentFile.Exists(PathOf($"icons/{name}"));

    /// Around the feet of a human 100 high, or around its own middle.
    public static VectorDrawing Effect(string name) => Get($"effects/{name}");

    /// Small marks on a tile.
    public static VectorDrawing Ground(string name) => Get($"ground/{name}");

    public static bool HasProp(string name) => ContentFile.Exists(PathOf($"props/{name}"));
    public static Prop Prop(string name) => props.GetOrAdd(name, static name => Read($"props/{name}", DrawingReader.Prop));

    /// Something that a hero wears or holds, in the colours of the drawing.
    public static VectorDrawing Gear(string kind, string name) => Get($"heroes/{kind}/{name}");
    public static bool HasGear(string kind, string name) => ContentFile.Exists(PathOf($"heroes/{kind}/{name}"));

    public static SkeletalFigure Creature(string name) => Read($"creatures/{name}", DrawingReader.Figure);
    public static bool HasCreature(string name) => ContentFile.Exists(PathOf($"creatures/{name}"));

    static VectorDrawing Get(string name) => sketches.GetOrAdd(name, static name => Read(name, DrawingReader.Sketch));

    static T Read<T>(string name, Func<Stream, T> read)
    {
        using var file = ContentFile.Open(PathOf(name));
        return read(file);
    }

    static string PathOf(string name) => $"drawings/{name}.svg";
}
