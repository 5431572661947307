using System.Numerics;

namespace Engine;

/// An object's rectangle relative to its pivot, with the transformation to world space.
readonly record struct WorldRect(Matrix3x2 World, Vector2 Size, Vector2 Min)
{
    const float Near = .01f;
    public static readonly WorldRect Empty = new(Matrix3x2.Identity, default, default);

    public static WorldRect Of(SceneObject o) => (o.Parent is { } parent ? Of(parent) : Empty).Around(o);

    /// The rectangle of a child.
    public WorldRect Around(SceneObject child)
    {
        var size = Size * (child.AnchorMax - child.AnchorMin) + child.SizeDelta;
        var local = Matrix3x2.CreateScale(child.Scale);
        if (child.Rotation != 0) local *= Matrix3x2.CreateRotation(child.Rotation * MathF.PI / 180);
        local.Translation = child.Position + Min + Size * (child.AnchorMin + (child.AnchorMax - child.AnchorMin) * child.Pivot);
        return new(local * World, size, -child.Pivot * size);
    }

    /// Extends a rectangle that exactly fills the stage to the window. Its children are still laid out in the stage.
    public WorldRect InWindow(Vector2 stage, Vector2 window)
        => Size == stage && World is { M11: 1, M12: 0, M22: 1 } && Vector2.Distance(World.Translation + Min, -stage / 2) < Near
            ? this with { Size = window, Min = Min + (stage - window) / 2 }
            : this;
}
