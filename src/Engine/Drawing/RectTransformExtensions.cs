using System.Numerics;

namespace Engine.Drawing;

public static class RectTransformExtensions
{
    const float Margin = 5;

    extension(IPlaced rect)
    {
        /// Back onto the stage, with a margin, if it sticks out. Where it is larger than the stage, its right and upper edges are seen.
        public void ClampToScreenEdges(float offset = 0)
        {
            var (near, far) = (new Vector2(Margin + offset), rect.Object.Top.Size - new Vector2(Margin + offset));
            var (min, max) = rect.PointBounds;
            if (min.X < 0) rect.Shift(near.X - min.X, 0);
            (min, max) = rect.PointBounds;
            if (max.X > rect.Object.Top.Size.X) rect.Shift(far.X - max.X, 0);
            if (max.Y > rect.Object.Top.Size.Y) rect.Shift(0, far.Y - max.Y);
            (min, max) = rect.PointBounds;
            if (min.Y < 0) rect.Shift(0, near.Y - min.Y);
        }

        public Vector2 StageSize => rect.Object.Top.Size;

        /// The corners on the stage, from its upper left one.
        public (Vector2 Min, Vector2 Max) PointBounds
        {
            get
            {
                var (min, max) = rect.Bounds;
                var (one, other) = (rect.PointAt(min), rect.PointAt(max));
                return (Vector2.Min(one, other), Vector2.Max(one, other));
            }
        }

        void Shift(float x, float y) => rect.WorldPosition = rect.WorldAt(rect.PointAt(rect.WorldPosition) + new Vector2(x, y));
    }
}
