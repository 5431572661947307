using System.Numerics;
using Engine;
using Game.Widgets.Maps;
using Infrastructure.Wiring;

namespace Game.Spare;

/// Keeps the visible size of an object constant when the map is zoomed.
public sealed class PinchableScrollRectScaler : Component, ILateUpdate
{
    [Inject] readonly MapViewRegistry mapViewRegistry = null!;
    Vector2 size;

    public string pinchableScrollRectIdentifier { get; init; } = MapViewRegistry.EMPIRE_MAP_ID;

    public void LateUpdate()
    {
        if (mapViewRegistry.GetById(pinchableScrollRectIdentifier) is { } map) Object.Scale = size * map.DefaultZoom / map.ContentScale;
    }

    protected override void OnCreate() => size = Object.Scale;
}
