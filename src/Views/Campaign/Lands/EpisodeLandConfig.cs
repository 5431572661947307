using Game.Art;
using Infrastructure.Content;

namespace Game.Campaign.Lands;

/// The appearance of an episode's land, from lands.json. Its islands are on a map of 720 × 1600, ordered from the first to the boss's. (X, Y) is the position
/// of the land on the story map. The tones colour plants, stones and roofs. IsRugged is for coasts of rock and ice.
[Rows("campaign/lands", IsReadAlone = true)]
public sealed record EpisodeLandConfig(
    int Episode, float X, float Y, RgbColor[] Sea, RgbColor Foam, RgbColor Rim, RgbColor Top, RgbColor Earth, float Cliff, Dictionary<string, RgbColor> Tones,
    EpisodeIslandConfig[] Islands, string[] Afloat, bool IsRugged = false)
{
    static readonly Dictionary<int, EpisodeLandConfig> all = ContentFileReader.Rows<EpisodeLandConfig>().Values.ToDictionary(land => land.Episode);

    public static IEnumerable<EpisodeLandConfig> All => all.Values;

    public static EpisodeLandConfig Of(int episode) => all[episode];

    public static bool Exists(int episode) => all.ContainsKey(episode);
}

/// An island. Its props are positioned relative to its centre, for example "palm -90,-40 0.6": name, position and scale.
public sealed record EpisodeIslandConfig(float X, float Y, float Width, float Height, string[] Props);
