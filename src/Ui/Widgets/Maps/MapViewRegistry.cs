using Infrastructure.Logging;

namespace Game.Widgets.Maps;

/// The maps that the player can move and zoom, such as the kingdom's, by name. Only contains those that currently exist.
public sealed class MapViewRegistry
{
    public const string EMPIRE_MAP_ID = "EmpireMap";
    readonly Dictionary<string, PinchableScrollRect> maps = [];

    public PinchableScrollRect? GetById(string id) => maps.GetValueOrDefault(id);

    /// Registers a map by its name. If the name is empty or already in use, an error is logged and the map is ignored.
    internal void Add(PinchableScrollRect map)
    {
        if (map.identifier == "")
            VududuzLogger.LogReportedErrorOnce($"PinchableScrollRect on '{map.Object.Name}' has empty identifier.", "PinchableScrollRectEmptyIdentifier");
        else if (GetById(map.identifier) is { IsAlive: true } holder)
            VududuzLogger.LogReportedErrorOnce(
                $"PinchableScrollRect identifier '{map.identifier}' is duplicated (existing: '{holder.Object.Name}', new: '{map.Object.Name}').",
                $"PinchableScrollRectDuplicateIdentifier_{map.identifier}");
        else maps[map.identifier] = map;
    }

    internal void Remove(PinchableScrollRect map)
    {
        if (GetById(map.identifier) == map) maps.Remove(map.identifier);
    }
}
