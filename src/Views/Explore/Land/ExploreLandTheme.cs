using Game.Art;
using Infrastructure.Content;

namespace Game.Explore.Land;

/// How a land is drawn: a row of lands.json, by the name of its zone. Roads run through tiles; for each sign of the map there are looks to choose from.
[Rows("explore/lands", IsReadAlone = true)]
public sealed record ExploreLandTheme(Tone Ground, Tone Wood, Tone Light, Tone Earth, Tone Water, string[] Roads, Dictionary<string, string[]> Things)
{
    public static IReadOnlyDictionary<string, ExploreLandTheme> All { get; } = ContentFile.Rows<ExploreLandTheme>();
}
