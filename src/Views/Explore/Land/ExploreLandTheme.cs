using Game.Art;
using Infrastructure.Content;

namespace Game.Explore.Land;

/// The appearance of a land that the party explores, from lands.json. The row has the name of the land's zone. The land's map is a text; `Things` contains
/// the possible props for each letter or sign in it.
[Rows("explore/lands", IsReadAlone = true)]
public sealed record ExploreLandTheme(RgbColor Ground, RgbColor Wood, RgbColor Light, RgbColor Earth, RgbColor Water, string[] Roads,
    Dictionary<string, string[]> Things)
{
    public static IReadOnlyDictionary<string, ExploreLandTheme> All { get; } = ContentFileReader.Rows<ExploreLandTheme>();
}
