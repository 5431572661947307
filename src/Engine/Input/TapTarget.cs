using System.Numerics;

namespace Engine.Input;

/// Something that would take a tap at this point of the stage. It goes by the words on it, by its object's name and by the kinds of its components.
public sealed record TapTarget(Vector2 Point, IReadOnlyList<string> Words, IReadOnlyList<string> Names)
{
    public override string ToString() => $"{Point.X:0} {Point.Y:0} {string.Join(" | ", Words)} ({string.Join(", ", Names)})";
}
