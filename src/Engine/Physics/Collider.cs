using System.Numerics;

namespace Engine.Physics;

/// The rectangle of its object on the ground: an obstacle, or a trigger that reports who enters and leaves.
public sealed class Collider(ColliderRegistry colliderRegistry) : Component
{
    public event Action<Walker>? Entered, Left;

    /// True if characters can walk through the collider. It then only reports when they enter and leave its area.
    public bool IsTrigger { get; set; }

    /// If true, the collider's shape is the circle or capsule that fits into the rectangle, not the rectangle itself.
    public bool IsRound { get; init; }

    /// The shortest way to move an overlapping circle out of this collider. Null if the circle doesn't overlap.
    internal Vector2? PushOutVector(Vector2 middle, float radius)
    {
        var (min, max) = this.Bounds;
        var corner = IsRound ? Math.Min(max.X - min.X, max.Y - min.Y) / 2 : 0;
        var place = middle - (min + max) / 2;
        var beyond = Vector2.Abs(place) - ((max - min) / 2 - new Vector2(corner));
        var outside = Vector2.Max(beyond, default);
        var depth = radius + corner - (outside != default ? outside.Length() : Math.Max(beyond.X, beyond.Y));
        if (depth <= 0) return null;
        var direction = outside != default ? Vector2.Normalize(outside) : beyond.X > beyond.Y ? Vector2.UnitX : Vector2.UnitY;
        return Vector2.CopySign(direction, place) * depth;
    }

    internal void Notify(Walker walker, bool isInside) => (isInside ? Entered : Left)?.Invoke(walker);

    protected override void OnEnable() => colliderRegistry.Colliders.Add(this);
    protected override void OnDisable() => colliderRegistry.Colliders.Remove(this);
}

/// All colliders of one scene.
public sealed class ColliderRegistry
{
    internal List<Collider> Colliders { get; } = [];
}
