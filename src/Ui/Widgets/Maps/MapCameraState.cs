using System.Numerics;

namespace Game.Widgets.Maps;

/// The visible part of a map: its zoom, and the point of the map that is at a given place on the screen, such as the centre.
readonly record struct MapCameraState(float Zoom, Vector2 Point)
{
    public static MapCameraState Lerp(MapCameraState from, MapCameraState to, float share)
        => new(float.Lerp(from.Zoom, to.Zoom, share), Vector2.Lerp(from.Point, to.Point, share));
}
