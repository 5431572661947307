using System.Numerics;
using Engine;
using static Game.Widgets.Maps.ClampToMap;

namespace Game.Widgets.Maps;

/// Positions the markers for objects on a map. Markers of objects outside of the visible area stay at its edge, where they must not overlap.
sealed class MapMarkerLayout : Component, ILateUpdate
{
    const int MaxTries = 16;
    readonly List<ClampToMap> markers = [];
    readonly List<(ClampEdge Edge, Vector2 Min, Vector2 Max)> taken = [];

    public static MapMarkerLayout Of(PinchableScrollRect map) => map.Object.Get<MapMarkerLayout>() ?? map.Object.Add(new MapMarkerLayout());

    /// Adds a marker for an object on the map. Markers are sorted by age, so that an older one keeps its position if a newer one would overlap it.
    public void Add(ClampToMap marker)
    {
        var later = markers.FindIndex(other => other.Object.Id > marker.Object.Id);
        markers.Insert(later < 0 ? markers.Count : later, marker);
    }

    public void Remove(ClampToMap marker) => markers.Remove(marker);

    public void LateUpdate()
    {
        taken.Clear();
        foreach (var marker in markers)
        {
            var (place, edge) = marker.Wanted;
            for (var tries = 0; tries < MaxTries && edge != ClampEdge.Inside && IsTaken(marker.Around(place), edge); tries++)
                place = marker.Beside(place, edge);
            var (min, max) = marker.Around(place);
            taken.Add((edge, min, max));
            marker.MoveTo(place);
        }
    }

    bool IsTaken((Vector2 Min, Vector2 Max) room, ClampEdge edge)
    {
        foreach (var other in taken)
            if (other.Edge == edge && room.Min.X < other.Max.X && room.Max.X > other.Min.X && room.Min.Y < other.Max.Y && room.Max.Y > other.Min.Y) return true;
        return false;
    }
}
