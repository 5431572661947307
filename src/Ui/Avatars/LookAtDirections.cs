using System.Numerics;
using Engine;

namespace Game.Avatars;

/// Turns a figure, which is drawn looking to the right.
public sealed class LookAtDirections : Component
{
    /// Places in the world come through matrices: what stands in one column may differ by a hair.
    const float SameColumn = .01f;

    public bool shouldLookRight
    {
        get => Object.Scale.X > 0;
        set => Object.Scale = Object.Scale with { X = value ? Math.Abs(Object.Scale.X) : -Math.Abs(Object.Scale.X) };
    }

    public void LookAtNextPosition(Vector2 position)
    {
        var way = position.X - this.WorldPosition.X;
        if (Math.Abs(way) > SameColumn) shouldLookRight = way > 0;
    }

    public void LookByVelocity(Vector2 velocity)
    {
        if (velocity.X != 0) shouldLookRight = velocity.X > 0;
    }
}
