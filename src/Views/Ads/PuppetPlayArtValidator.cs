/*
 * Finds names in the puppet plays that lead to no art, and reports each as a message that starts
 * with the place of the play in the content. Mistakes runs Check on every Spot; Check looks at the
 * landscape, then the cast, then each beat, and goes on after a mistake, so one play can yield
 * several.
 */
using Game.Ads.Stage;
using Game.Art;
using Game.Art.Magic;
using Infrastructure.Content;

namespace Game.Ads;

/// Checks that the landscapes, characters, animations and effects exist that are used in the puppet plays, which the game shows as advertisements.
sealed class PuppetPlayArtValidator(ContentReader reader, Rows<Spot> spots) : IContentValidator
{
    public IEnumerable<string> Mistakes() => spots.Values.SelectMany(spot => Check(spot).Select(mistake => $"{reader.PlaceOf(spot)}: {mistake}"));

    IEnumerable<string> Check(Spot spot)
    {
        if (!File.Exists(Path.Combine(reader.Folder, "landscapes", $"{spot.Backcloth}.json"))) yield return $"there is no landscape \"{spot.Backcloth}\"";
        foreach (var actor in spot.Cast)
            if (!Cast.Has(actor.IsThing ? Cast.Thing(actor.Thing) : actor.Who)) yield return $"there is no \"{actor.Name}\"";
        foreach (var step in spot.Beats)
        {
            // A beat without a motion counts as "Talk", the same default that PuppetPlayView uses
            // when it performs the beat.
            foreach (var motion in step.Meanwhile.Values.Append(step.Motion ?? "Talk").Where(motion => !Act.All.ContainsKey(motion)))
                yield return $"there is no motion \"{motion}\"";
            if (step.Becomes is { } thing && !Cast.Has(Cast.Thing(thing))) yield return $"there is no thing \"{thing}\"";
            if (step.Effect is { } effect && !Effect.All.ContainsKey(effect)) yield return $"there is no effect \"{effect}\"";
        }
    }
}
