using System.Numerics;
using Game.Art;
using Game.Art.Landscapes;
using Infrastructure.Content;

namespace Game.Campaign.Lands;

/// How an episode looks from above: a row of lands.json. Its islands lie on a ground 720 by 1600, from the first to the boss's.
/// It stands at (x, y) of the chart. The tones dye leaves, stones and roofs; rock and ice have rugged coasts.
[Rows("campaign/lands", IsReadAlone = true)]
public sealed record Land(
    int Episode, float X, float Y, Tone[] Sea, Tone Foam, Tone Rim, Tone Top, Tone Earth, float Cliff, Dictionary<string, Tone> Tones,
    Isle[] Islands, string[] Afloat, bool IsRugged = false)
{
    static readonly Dictionary<int, Land> all = ContentFile.Rows<Land>().Values.ToDictionary(land => land.Episode);

    public static IEnumerable<Land> All => all.Values;

    public static Land Of(int episode) => all[episode];

    public static bool Exists(int episode) => all.ContainsKey(episode);

    /// Where the stages lie: two on each island if there are twelve, else spread evenly along the same way.
    public Vector2[] Seats(int stages)
    {
        Vector2[] way = [.. Islands.SelectMany(SeatsOn)];
        return [.. Enumerable.Range(0, stages).Select(stage => At(stages == 1 ? way.Length - 1 : stage * (way.Length - 1f) / (stages - 1)))];

        Vector2 At(float step) => Vector2.Lerp(way[(int)step], way[(int)MathF.Ceiling(step)], step % 1);
    }

    /// The way comes ashore on the side of the middle, and leaves from further inland.
    Vector2[] SeatsOn(Isle isle, int place)
    {
        var (middle, inwards) = (new Vector2(isle.X, isle.Y), isle.X < Landscape.DrawnWidth / 2 ? 1 : -1);
        if (place < Islands.Length - 1) return [middle + new Vector2(56 * inwards, 16), middle + new Vector2(-54 * inwards, -8)];
        var shore = Math.Sign(Islands[place - 1].X - isle.X);
        return [middle + new Vector2(118 * shore, 22), middle + new Vector2(-8 * shore, 30)];
    }
}

/// Its props stand around its middle, as "palm -90,-40 0.6": name, foot and zoom.
public sealed record Isle(float X, float Y, float Width, float Height, string[] Props);
