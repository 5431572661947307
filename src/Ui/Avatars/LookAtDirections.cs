using System.Numerics;
using Engine;

namespace Game.Avatars;

/// Mirrors a figure, so that it looks in a certain direction. Drawings look to the right.
public sealed class LookAtDirections : Component
{
    /// The horizontal distance up to which a position counts as neither left nor right of the figure, so that rounding doesn't turn it around.
    const float SameColumn = .01f;

    public bool shouldLookRight
    {
        get => Object.Scale.X > 0;
        set => Object.Scale = Object.Scale with { X = value ? Math.Abs(Object.Scale.X) : -Math.Abs(Object.Scale.X) };
    }

    public void LookAtNextPosition(Vector2 position)
    {
        var distance = position.X - this.WorldPosition.X;
        if (Math.Abs(distance) > SameColumn) shouldLookRight = distance > 0;
    }

    public void LookByVelocity(Vector2 velocity)
    {
        if (velocity.X != 0) shouldLookRight = velocity.X > 0;
    }
}
