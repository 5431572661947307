/*
 * Collects messages about missing drawings and looks as plain text, and an empty result means that
 * nothing was found. Mistakes first checks the prop file behind each look, then the picture names
 * of the zones' objects, and finally passes each zone's ground to OfLand, which compares the signs
 * on the map with the land's theme.
 */
using Infrastructure.Content;

namespace Game.Explore.Land;

/// Checks that everything on the maps of the lands that the player explores on foot can be drawn.
sealed class ExploreLandArtValidator(Rows<ExploreZoneData> zones) : IContentValidator
{
    const string DrawnByTheGround = ".~-";

    public IEnumerable<string> Mistakes() =>
    [
        .. from look in ExplorePropStyle.All
           where !ContentFileReader.Exists($"drawings/props/{look.Value.Prop}.svg")
           select $"explore/looks.json: {look.Key}: there is no prop \"{look.Value.Prop}\"",
        .. from zone in zones
           from name in zone.Value.Objects.Values.Select(one => one.Picture).OfType<string>().Distinct()
           where !ExplorePropStyle.All.ContainsKey(name)
           select $"explore/zones: {zone.Key}: there is no look \"{name}\"",
        .. zones.SelectMany(zone => OfLand(zone.Key, zone.Value.Ground).Select(mistake => $"explore/lands.json: {zone.Key}: {mistake}")),
    ];

    static IEnumerable<string> OfLand(string name, ExploreTileMap ground)
    {
        // The zone's key must also be a key of the themes. Without a theme there is nothing to
        // compare the signs with, so this is the land's only message.
        if (!ExploreLandTheme.All.TryGetValue(name, out var land))
        {
            yield return "how is it drawn?";
            yield break;
        }
        // Scenery.Build silently skips a sign without an entry in Things, so a forgotten one would
        // just leave its tiles bare.
        foreach (var character in ground.Tiles.Select(tile => tile.Sign).Distinct()
            .Where(character => !ExploreTileMap.IsPlace(character) && !DrawnByTheGround.Contains(character)))
            if (!land.Things.ContainsKey($"{character}")) yield return $"how is '{character}' drawn?";
        // An empty name is valid and leaves a tile free. An unknown one would throw in Scenery,
        // which looks it up by index.
        foreach (var look in land.Things.Values.SelectMany(looks => looks).Distinct().Where(look => look != "" && !ExplorePropStyle.All.ContainsKey(look)))
            yield return $"there is no look \"{look}\"";
    }
}
