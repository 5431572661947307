using System.Numerics;

namespace Engine.Physics;

/// A circle that walks over the ground, and slides along what stands in its way.
public sealed class Walker(Ground ground, float radius) : Component, IFixedUpdate
{
    readonly List<Collider> inside = [];

    /// Where it wants to go, in units a second.
    public Vector2 Velocity { get; set; }

    public void FixedUpdate()
    {
        var way = Velocity * FrameLoop.FixedDelta;
        var steps = 1 + (int)(2 * way.Length() / radius);           // or it would leap over thin walls
        for (var i = 0; i < steps; i++) Step(way / steps);
    }

    void Step(Vector2 way)
    {
        var place = this.WorldPosition + way;
        foreach (var obstacle in ground.Colliders)
            if (!obstacle.IsTrigger) place += obstacle.WayOut(place, radius) ?? default;
        this.WorldPosition = place;
        for (var i = inside.Count - 1; i >= 0; i--)
            if (inside[i] is var area && (!area.IsOn || area.WayOut(place, radius) is null)) Leave(area);
        for (var i = 0; i < ground.Colliders.Count; i++)          // who hears of it may add and remove others
            if (ground.Colliders[i] is { IsTrigger: true } area && area.WayOut(place, radius) is not null && !inside.Contains(area)) Enter(area);
    }

    void Enter(Collider area)
    {
        inside.Add(area);
        area.Tell(this, isInside: true);
    }

    void Leave(Collider area)
    {
        inside.Remove(area);
        if (area.IsOn) area.Tell(this, isInside: false);
    }
}
