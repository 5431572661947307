using System.Collections.Concurrent;
using Infrastructure.Content;

namespace Game.Art;

/// Loads drawings from the content by name. They are read on first use.
public static class DrawingLibrary
{
    static readonly ConcurrentDictionary<string, VectorDrawing> sketches = [];
    static readonly ConcurrentDictionary<string, Prop> props = [];

    /// An icon, in coordinates from -33 to 33.
    public static VectorDrawing Icon(string name) => Get($"icons/{name}");
    public static bool HasIcon(string name) => ContentFileReader.Exists(PathOf($"icons/{name}"));

    /// The drawing of a visual effect. Depending on the effect, its origin is at the feet of a human with a height of 100, or at the centre of the drawing.
    public static VectorDrawing Effect(string name) => Get($"effects/{name}");

    /// The drawing of a detail on the ground of a tile.
    public static VectorDrawing Ground(string name) => Get($"ground/{name}");

    public static bool HasProp(string name) => ContentFileReader.Exists(PathOf($"props/{name}"));
    public static Prop Prop(string name) => props.GetOrAdd(name, static name => Read($"props/{name}", DrawingReader.Prop));

    /// A part of a hero's equipment in its original colours.
    public static VectorDrawing Gear(string kind, string name) => Get($"heroes/{kind}/{name}");
    public static bool HasGear(string kind, string name) => ContentFileReader.Exists(PathOf($"heroes/{kind}/{name}"));

    public static SkeletalFigure Creature(string name) => Read($"creatures/{name}", DrawingReader.Figure);
    public static bool HasCreature(string name) => ContentFileReader.Exists(PathOf($"creatures/{name}"));

    static VectorDrawing Get(string name) => sketches.GetOrAdd(name, static name => Read(name, DrawingReader.Sketch));

    static T Read<T>(string name, Func<Stream, T> read)
    {
        using var file = ContentFileReader.Open(PathOf(name));
        return read(file);
    }

    static string PathOf(string name) => $"drawings/{name}.svg";
}
