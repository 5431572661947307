using Game.Ads.Stage;
using Game.Art;
using Game.Art.Magic;
using Infrastructure.Content;

namespace Game.Ads;

/// Checks that the landscapes, actors, animations and effects of all advertisements exist.
sealed class PuppetPlayArtValidator(ContentReader reader, Rows<Spot> spots) : IContentValidator
{
    public IEnumerable<string> Mistakes() => spots.Values.SelectMany(spot => Of(spot).Select(mistake => $"{reader.PlaceOf(spot)}: {mistake}"));

    IEnumerable<string> Of(Spot spot)
    {
        if (!File.Exists(Path.Combine(reader.Folder, "landscapes", $"{spot.Backcloth}.json"))) yield return $"there is no landscape \"{spot.Backcloth}\"";
        foreach (var player in spot.Cast)
            if (!Cast.Has(player.IsThing ? Cast.Thing(player.Thing) : player.Who)) yield return $"there is no \"{player.Name}\"";
        foreach (var beat in spot.Beats)
        {
            foreach (var motion in beat.Meanwhile.Values.Append(beat.Motion ?? "Talk").Where(motion => !Act.All.ContainsKey(motion)))
                yield return $"there is no motion \"{motion}\"";
            if (beat.Becomes is { } thing && !Cast.Has(Cast.Thing(thing))) yield return $"there is no thing \"{thing}\"";
            if (beat.Effect is { } effect && !Effect.All.ContainsKey(effect)) yield return $"there is no effect \"{effect}\"";
        }
    }
}
