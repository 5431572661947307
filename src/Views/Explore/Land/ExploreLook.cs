using Game.Art;
using Infrastructure.Content;

namespace Game.Explore.Land;

/// How a thing of the lands is drawn: a row of looks.json.
[Rows("explore/looks", IsReadAlone = true)]
public sealed record ExploreLook(string Prop, float Zoom = 1, Dictionary<string, Tone>? Tones = null, bool Shines = false)
{
    public static IReadOnlyDictionary<string, ExploreLook> All { get; } = ContentFile.Rows<ExploreLook>();

    internal PropPicture Picture => field ??= new(Prop, Zoom, Tones);
}
