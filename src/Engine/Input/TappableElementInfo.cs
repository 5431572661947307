using System.Numerics;

namespace Engine.Input;

/// Something that can be tapped at this point of the stage. It can be found by its texts, its object's name or the types of its components.
public sealed record TappableElementInfo(Vector2 Point, IReadOnlyList<string> Words, IReadOnlyList<string> Names)
{
    public override string ToString() => $"{Point.X:0} {Point.Y:0} {string.Join(" | ", Words)} ({string.Join(", ", Names)})";
}
