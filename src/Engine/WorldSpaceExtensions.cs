using System.Numerics;
using Engine.Drawing;

namespace Engine;

/// Where things are in the one space that all of them share; its origin is the middle of the stage.
public static class WorldSpaceExtensions
{
    extension(ISceneElement at)
    {
        /// Of its pivot.
        public Vector2 WorldPosition
        {
            get => at.Object.World.Translation;
            set => at.Object.Position += at.Object.InParent(value) - at.Object.Local.Translation;
        }

        /// Of the middle of its rectangle.
        public Vector2 GetCenterWorldPoint() => at.ToWorld(at.Object.Min + at.Object.Size / 2);

        /// A place seen from its pivot.
        public Vector2 ToWorld(Vector2 place) => Vector2.Transform(place, at.Object.World);
        public Vector2 ToLocal(Vector2 world) => Back(world, at.Object.World);

        /// What stands at a point of the stage, for those who are seen as this one is; and back.
        public Vector2 WorldAt(Vector2 point) => at.Object.GetInParents<Camera>()?.ToWorld(point) ?? Flip(point - at.Object.Top.Size / 2);
        public Vector2 PointAt(Vector2 world) => at.Object.GetInParents<Camera>()?.ToPoint(world) ?? Flip(world) + at.Object.Top.Size / 2;

        /// The rectangle around its corners.
        public (Vector2 Min, Vector2 Max) Bounds
        {
            get
            {
                var (min, size) = (at.Object.Min, at.Object.Size);
                var (one, two) = (at.ToWorld(min), at.ToWorld(min + size));
                var (three, four) = (at.ToWorld(min + size with { X = 0 }), at.ToWorld(min + size with { Y = 0 }));
                return (Vector2.Min(Vector2.Min(one, two), Vector2.Min(three, four)), Vector2.Max(Vector2.Max(one, two), Vector2.Max(three, four)));
            }
        }
    }

    /// On the stage, y grows downwards.
    static Vector2 Flip(Vector2 way) => new(way.X, -way.Y);

    static Vector2 InParent(this SceneObject o, Vector2 world) => o.Parent is { } parent ? Back(world, parent.World) : world;

    static Vector2 Back(Vector2 world, Matrix3x2 matrix)
    {
        Matrix3x2.Invert(matrix, out var back);
        return Vector2.Transform(world, back);
    }
}
