using Game.Art;
using Infrastructure.Content;

namespace Game.Campaign.Lands;

/// How an episode looks from above: a row of lands.json. Its islands lie on a ground 720 by 1600, from the first to the boss's.
/// It stands at (x, y) of the chart. The tones dye leaves, stones and roofs; rock and ice have rugged coasts.
[Rows("campaign/lands", IsReadAlone = true)]
public sealed record EpisodeLandConfig(
    int Episode, float X, float Y, Tone[] Sea, Tone Foam, Tone Rim, Tone Top, Tone Earth, float Cliff, Dictionary<string, Tone> Tones,
    EpisodeIslandConfig[] Islands, string[] Afloat, bool IsRugged = false)
{
    static readonly Dictionary<int, EpisodeLandConfig> all = ContentFile.Rows<EpisodeLandConfig>().Values.ToDictionary(land => land.Episode);

    public static IEnumerable<EpisodeLandConfig> All => all.Values;

    public static EpisodeLandConfig Of(int episode) => all[episode];

    public static bool Exists(int episode) => all.ContainsKey(episode);
}

/// Its props stand around its middle, as "palm -90,-40 0.6": name, foot and zoom.
public sealed record EpisodeIslandConfig(float X, float Y, float Width, float Height, string[] Props);
