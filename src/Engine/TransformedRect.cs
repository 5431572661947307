using System.Numerics;

namespace Engine;

/// An object's rectangle relative to its pivot, with the transformation to world space.
readonly record struct TransformedRect(Matrix3x2 World, Vector2 Size, Vector2 Min)
{
    public static readonly TransformedRect Empty = new(Matrix3x2.Identity, default, default);

    public static TransformedRect Of(SceneObject o) => (o.Parent is { } parent ? Of(parent) : Empty).Around(o);

    /// The rectangle of a child of this rectangle's object, with its transformation to world space.
    public TransformedRect Around(SceneObject child)
    {
        var size = Size * (child.AnchorMax - child.AnchorMin) + child.SizeDelta;
        var local = Matrix3x2.CreateScale(child.Scale);
        if (child.Rotation != 0) local *= Matrix3x2.CreateRotation(child.Rotation * MathF.PI / 180);
        local.Translation = child.Position + Min + Size * (child.AnchorMin + (child.AnchorMax - child.AnchorMin) * child.Pivot);
        return new(local * World, size, -child.Pivot * size);
    }
}
