using System.Numerics;

namespace Game.Widgets.Maps;

/// What of a map is seen: how large, and which of its points stands where the look is directed.
readonly record struct MapCameraState(float Zoom, Vector2 Point)
{
    public static MapCameraState Lerp(MapCameraState from, MapCameraState to, float share)
        => new(float.Lerp(from.Zoom, to.Zoom, share), Vector2.Lerp(from.Point, to.Point, share));
}
