using System.Numerics;
using Engine;

namespace Game.Spare;

/// Moves the object to a position in a straight line, and then deactivates it.
public sealed class MoveToPosition : Component, IUpdate
{
    public required Vector2 positionToGoTo { get; init; }

    /// In units per second.
    public required float moveSpeed { get; init; }

    public void Update()
    {
        var (delta, step) = (positionToGoTo - this.WorldPosition, moveSpeed * Loop.Delta);
        var isThere = delta.Length() <= step;
        this.WorldPosition += isThere ? delta : Vector2.Normalize(delta) * step;
        if (isThere) Object.SetActive(false);
    }
}
