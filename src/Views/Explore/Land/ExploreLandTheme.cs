using Game.Art;
using Infrastructure.Content;

namespace Game.Explore.Land;

/// The appearance of a land, from lands.json, named like its zone. `Things` contains the possible props for each character of the map.
[Rows("explore/lands", IsReadAlone = true)]
public sealed record ExploreLandTheme(RgbColor Ground, RgbColor Wood, RgbColor Light, RgbColor Earth, RgbColor Water, string[] Roads,
    Dictionary<string, string[]> Things)
{
    public static IReadOnlyDictionary<string, ExploreLandTheme> All { get; } = ContentFileReader.Rows<ExploreLandTheme>();
}
