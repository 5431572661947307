/*
 * Compares the map's layout with the kingdom's zones and returns one message per mismatch, each
 * starting with the map file's name. Slots are compared in both directions, so that a missing
 * place and an unused one are both reported.
 */
using Game.Empire.Catalogue;
using Infrastructure.Content;

namespace Game.Empire.Land;

/// Checks that everything that can be built has a place and existing drawings, and that all places are used.
sealed class KingdomMapValidator(KingdomMapConfig mapConfig, KingdomConfig config) : IContentValidator
{
    public IEnumerable<string> Mistakes()
    {
        var slots = config.Zones.Values.SelectMany(zone => zone.Slots).ToList();
        // Props can repeat here, since Distinct below reduces them to one file check each.
        var props = mapConfig.Looks.Values.SelectMany(look => look.Props).Concat(mapConfig.Houses.Values.Select(house => house.Prop))
            .Concat(mapConfig.Flat.Concat(mapConfig.Upright).Concat(mapConfig.Country).Select(things => things.Prop));
        // Except also drops duplicates, so a type without a look is reported once, however many
        // slots use it. A look may have fewer pictures than levels but not more: three pictures
        // with levels [1, 5] are a mistake. Zones with OpensAt up to 1 need no shroud, and a walk
        // may end at a slot or a house.
        string[] mistakes =
        [
            .. slots.Select(slot => slot.Key).Except(mapConfig.Slots.Keys).Select(id => $"{id} has no place"),
            .. mapConfig.Slots.Keys.Except(slots.Select(slot => slot.Key)).Select(id => $"{id} lies in no zone"),
            .. slots.Select(slot => slot.Value.Type).Except(mapConfig.Looks.Keys).Select(type => $"{type} has no look"),
            .. from look in mapConfig.Looks
               where look.Value.Props.Count > (look.Value.From ?? mapConfig.LookFromLevel).Count
               select $"{look.Key} has a look that no level brings",
            .. from zone in config.Zones where zone.Value.OpensAt > 1 && !mapConfig.Shrouds.ContainsKey(zone.Key) select $"the zone {zone.Key} has no shroud",
            .. mapConfig.Shrouds.Keys.Except(config.Zones.Keys).Select(id => $"there is no zone {id}"),
            .. from door in mapConfig.Walks.SelectMany(walk => new[] { walk.From, walk.To })
               where mapConfig.PlaceOf(door) == null
               select $"no walk can lead to {door}",
            .. from prop in props.Distinct() where !ContentFileReader.Exists($"drawings/props/{prop}.svg") select $"there is no prop \"{prop}\"",
        ];
        return mistakes.Select(mistake => $"{KingdomMapConfig.File}: {mistake}");
    }
}
