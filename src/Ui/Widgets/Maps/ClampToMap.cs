using System.Numerics;
using Engine;
using Engine.Input;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Widgets.Maps;

/// A marker for an object on a map. If the object is outside of the visible area, the marker stays at its edge.
public sealed class ClampToMap : Component
{
    const float FocusSeconds = .5f;
    [Inject] readonly MapViewRegistry mapViewRegistry = null!;
    PinchableScrollRect? map;
    ISceneElement? target;
    Vector2? home;
    Vector2 offset;

    internal enum ClampEdge { Inside, Left, Right, Top, Bottom }

    public required string pinchableScrollRectIdentifier { get; init; }

    /// A click on this button moves the map to the scene element in `focusOn`.
    public Button? focusButton { get; init; }
    public ISceneElement? focusOn { get; init; }

    /// The distance that a marker on the map keeps from the edges of the map's visible area.
    public float padding { get; init; } = 24;
    public float topMargin { get; set; } = 45;
    public float bottomMargin { get; set; } = 355;

    /// The distance between markers on a map that would otherwise overlap.
    public float stackSpacing { get; init; } = 8;

    Vector2 Half => (this.Bounds.Max - this.Bounds.Min) / 2;

    (Vector2 Min, Vector2 Max) Room
    {
        get
        {
            var (min, max) = map!.Object.Parent!.Bounds;
            return (min + new Vector2(padding, bottomMargin + padding), max - new Vector2(padding, topMargin + padding));
        }
    }

    /// Sets the object on the map to which this marker points. By default, that is the marker's parent.
    public void SetTarget(ISceneElement newTarget) => (target, offset) = (newTarget, newTarget.ToLocal(this.WorldPosition));

    /// The position in the visible area that is nearest to the marker's object, before overlapping markers are moved apart. Edge is the side at which the
    /// marker stays, or Inside if the object is visible.
    internal (Vector2 Place, ClampEdge Edge) Wanted
    {
        get
        {
            var (place, (min, max)) = (target!.ToWorld(offset), Room);
            var nearest = Vector2.Clamp(place, min, max);
            var delta = Vector2.Abs(place - nearest);
            return (nearest, (delta.X, delta.Y) switch
            {
                (0, 0) => ClampEdge.Inside,
                var (x, y) when x < y => place.Y < min.Y ? ClampEdge.Bottom : ClampEdge.Top,
                _ => place.X < min.X ? ClampEdge.Left : ClampEdge.Right,
            });
        }
    }

    internal (Vector2 Min, Vector2 Max) Around(Vector2 place) => (place - Half, place + Half);

    /// The next position beside another marker at the edge of the map's visible area: further down or to the right. At the end, starts again from the other
    /// side.
    internal Vector2 Beside(Vector2 place, ClampEdge edge)
    {
        var (half, (min, max)) = (Half, Room);
        if (edge is ClampEdge.Left or ClampEdge.Right)
        {
            place.Y -= 2 * half.Y + stackSpacing;
            if (place.Y < min.Y + half.Y) place.Y = max.Y - half.Y;
        }
        else
        {
            place.X += 2 * half.X + stackSpacing;
            if (place.X > max.X - half.X) place.X = min.X + half.X;
        }
        return place;
    }

    internal void MoveTo(Vector2 place) => this.WorldPosition = Vector2.Clamp(place, Room.Min + Half, Room.Max - Half);

    protected override void OnEnable()
    {
        home ??= Object.Position;
        if (target is null) SetTarget(Object.Parent!);
        if (focusButton is { } button) ListenWhileOn(() => button.Clicked += FocusMap, () => button.Clicked -= FocusMap);
        map = mapViewRegistry.GetById(pinchableScrollRectIdentifier);
        if (map is not null) MapMarkerLayout.Of(map).Add(this);
        else VududuzLogger.LogReportedErrorOnce($"ClampToMap could not find PinchableScrollRect by id '{pinchableScrollRectIdentifier}'.",
            $"ClampToMapMapNotFound_PinchableScrollRect_{pinchableScrollRectIdentifier}");
    }

    protected override void OnDisable()
    {
        if (map is not null) MapMarkerLayout.Of(map).Remove(this);
        Object.Position = home!.Value;
    }

    void FocusMap()
    {
        if (focusOn is not null) _ = map?.SmoothFocusOnChild(focusOn.WorldPosition, FocusSeconds);
    }
}
