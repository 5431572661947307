using Game.Empire.Catalogue;
using Infrastructure.Content;

namespace Game.Empire.Land;

/// Checks that everything that can be built has a place and existing drawings, and that all places are used.
sealed class KingdomMapValidator(KingdomMapConfig land, KingdomConfig plan) : IContentValidator
{
    public IEnumerable<string> Mistakes()
    {
        var slots = plan.Zones.Values.SelectMany(zone => zone.Slots).ToList();
        var props = land.Looks.Values.SelectMany(look => look.Props).Concat(land.Houses.Values.Select(house => house.Prop))
            .Concat(land.Flat.Concat(land.Upright).Concat(land.Country).Select(things => things.Prop));
        string[] mistakes =
        [
            .. slots.Select(slot => slot.Key).Except(land.Slots.Keys).Select(id => $"{id} has no place"),
            .. land.Slots.Keys.Except(slots.Select(slot => slot.Key)).Select(id => $"{id} lies in no zone"),
            .. slots.Select(slot => slot.Value.Type).Except(land.Looks.Keys).Select(type => $"{type} has no look"),
            .. from look in land.Looks
               where look.Value.Props.Count > (look.Value.From ?? land.LookFromLevel).Count
               select $"{look.Key} has a look that no level brings",
            .. from zone in plan.Zones where zone.Value.OpensAt > 1 && !land.Shrouds.ContainsKey(zone.Key) select $"the zone {zone.Key} has no shroud",
            .. land.Shrouds.Keys.Except(plan.Zones.Keys).Select(id => $"there is no zone {id}"),
            .. from door in land.Walks.SelectMany(walk => new[] { walk.From, walk.To }) where land.PlaceOf(door) == null select $"no walk can lead to {door}",
            .. from prop in props.Distinct() where !ContentFileReader.Exists($"drawings/props/{prop}.svg") select $"there is no prop \"{prop}\"",
        ];
        return mistakes.Select(mistake => $"{KingdomMapConfig.File}: {mistake}");
    }
}
