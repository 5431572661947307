using Game.Art;
using Infrastructure.Content;

namespace Game.Explore.Land;

/// The appearance of an object on the map of a land that the party explores, from looks.json. Tones replaces colours of the drawing. With Shines, the object
/// has a pulsing light.
[Rows("explore/looks", IsReadAlone = true)]
public sealed record ExplorePropStyle(string Prop, float Zoom = 1, Dictionary<string, RgbColor>? Tones = null, bool Shines = false)
{
    public static IReadOnlyDictionary<string, ExplorePropStyle> All { get; } = ContentFileReader.Rows<ExplorePropStyle>();

    internal PropPicture Picture => field ??= new(Prop, Zoom, Tones);
}
