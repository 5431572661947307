using System.Numerics;

namespace Engine.Physics;

/// A circle that moves over the ground and slides along obstacles.
public sealed class Walker(ColliderRegistry colliderRegistry, float radius) : Component, IFixedUpdate
{
    /// A moving character that advances by less than this share of a step counts as blocked by an obstacle.
    const float Tolerance = .05f;

    readonly List<Collider> inside = [];

    /// The velocity with which the character tries to move, in units per second. Obstacles can stop him.
    public Vector2 Velocity { get; set; }

    /// How far the character steps aside to get around an obstacle.
    public float SidestepDistance { get; init; }

    public void FixedUpdate()
    {
        var delta = Velocity * FrameLoop.FixedDelta;
        var steps = 1 + (int)(2 * delta.Length() / radius);           // small steps, or it would jump over thin walls
        for (var i = 0; i < steps; i++) Step(delta / steps);
    }

    void Step(Vector2 delta)
    {
        var from = this.WorldPosition;
        var place = Slide(from + delta);
        if (SidestepDistance > 0 && delta != default && Vector2.Dot(place - from, delta) < Tolerance * delta.LengthSquared())
            place = StepAside(from, delta, wall: from + delta - place) ?? place;
        this.WorldPosition = place;
        for (var i = inside.Count - 1; i >= 0; i--)
            if (inside[i] is var area && (!area.IsOn || area.PushOutVector(place, radius) is null)) Leave(area);
        for (var i = 0; i < colliderRegistry.Colliders.Count; i++)          // a callback may add or remove colliders
            if (colliderRegistry.Colliders[i] is { IsTrigger: true } area && area.PushOutVector(place, radius) is not null && !inside.Contains(area))
                Enter(area);
    }

    Vector2 Slide(Vector2 place)
    {
        foreach (var obstacle in colliderRegistry.Colliders)
            if (!obstacle.IsTrigger) place += obstacle.PushOutVector(place, radius) ?? default;
        return place;
    }

    /// The position after a step aside, towards the nearer gap in an obstacle. `wall` is the vector by which the obstacle has pushed the walker back. Null if
    /// there is no gap: then the walker stops.
    Vector2? StepAside(Vector2 from, Vector2 delta, Vector2 wall)
    {
        var (step, ahead) = (Vector2.Normalize(new(wall.Y, -wall.X)) * delta.Length(), Vector2.Normalize(delta) * radius);
        var (right, left) = (StepsToOpening(from, step, ahead), StepsToOpening(from, -step, ahead));
        return right is null && left is null ? null : Slide(left is null || right <= left ? from + step : from - step);
    }

    int? StepsToOpening(Vector2 from, Vector2 step, Vector2 ahead)
    {
        for (var steps = 1; (steps - 1) * step.Length() < SidestepDistance; steps++)
        {
            var place = Slide(from + step);
            if (Vector2.Dot(place - from, step) < step.LengthSquared() / 2) return null;
            if (Slide(place + ahead) == place + ahead) return steps;
            from = place;
        }
        return null;
    }

    void Enter(Collider area)
    {
        inside.Add(area);
        area.Notify(this, isInside: true);
    }

    void Leave(Collider area)
    {
        inside.Remove(area);
        if (area.IsOn) area.Notify(this, isInside: false);
    }
}
