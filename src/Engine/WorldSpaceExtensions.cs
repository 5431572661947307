using System.Numerics;
using Engine.Drawing;

namespace Engine;

/// Converts positions between objects and world space, whose origin is the middle of the window.
public static class WorldSpaceExtensions
{
    extension(ISceneElement parent)
    {
        /// The position of the object's pivot in world space.
        public Vector2 WorldPosition
        {
            get => parent.Object.World.Translation;
            set => parent.Object.Position += parent.Object.InParent(value) - parent.Object.Local.Translation;
        }

        /// The middle of the object's rectangle in world space.
        public Vector2 GetCenterWorldPoint() => parent.ToWorld(parent.Object.Min + parent.Object.Size / 2);

        /// Converts a position relative to the object's pivot to world space.
        public Vector2 ToWorld(Vector2 place) => Vector2.Transform(place, parent.Object.World);
        public Vector2 ToLocal(Vector2 world) => Back(world, parent.Object.World);

        /// Converts a point of the stage to world space, through the camera that shows this object.
        public Vector2 WorldAt(Vector2 point) => parent.Object.GetInParents<Camera>()?.ToWorld(point) ?? Flip(point - parent.Object.Top.Size / 2);
        public Vector2 PointAt(Vector2 world) => parent.Object.GetInParents<Camera>()?.ToPoint(world) ?? Flip(world) + parent.Object.Top.Size / 2;

        /// The bounding box of the object's corners in world space.
        public (Vector2 Min, Vector2 Max) Bounds
        {
            get
            {
                var (min, size) = (parent.Object.Min, parent.Object.Size);
                var (one, two) = (parent.ToWorld(min), parent.ToWorld(min + size));
                var (three, four) = (parent.ToWorld(min + size with { X = 0 }), parent.ToWorld(min + size with { Y = 0 }));
                return (Vector2.Min(Vector2.Min(one, two), Vector2.Min(three, four)), Vector2.Max(Vector2.Max(one, two), Vector2.Max(three, four)));
            }
        }
    }

    /// Flips the y axis, which points down on the stage and up in world space.
    static Vector2 Flip(Vector2 delta) => new(delta.X, -delta.Y);

    static Vector2 InParent(this SceneObject o, Vector2 world) => o.Parent is { } parent ? Back(world, parent.World) : world;

    static Vector2 Back(Vector2 world, Matrix3x2 matrix)
    {
        Matrix3x2.Invert(matrix, out var inverse);
        return Vector2.Transform(world, inverse);
    }
}
