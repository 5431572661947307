using System.Numerics;
using Engine;

namespace Game.Spare;

/// Goes straight to a place of the world, and is hidden there.
public sealed class MoveToPosition : Component, IUpdate
{
    public required Vector2 positionToGoTo { get; init; }

    /// In units a second.
    public required float moveSpeed { get; init; }

    public void Update()
    {
        var (way, step) = (positionToGoTo - this.WorldPosition, moveSpeed * Loop.Delta);
        var isThere = way.Length() <= step;
        this.WorldPosition += isThere ? way : Vector2.Normalize(way) * step;
        if (isThere) Object.SetActive(false);
    }
}
