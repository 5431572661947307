using System.Numerics;

namespace Engine.Drawing;

public static class RectTransformExtensions
{
    const float Margin = 5;

    extension(ISceneElement rect)
    {
        /// Back into the window, with a margin, if it sticks out. Where it is larger than the window, its right and upper edges are seen.
        public void ClampToScreenEdges(float offset = 0)
        {
            var (first, last) = rect.WindowBounds;
            var (near, far) = (first + new Vector2(Margin + offset), last - new Vector2(Margin + offset));
            var (min, max) = rect.PointBounds;
            if (min.X < first.X) rect.Shift(near.X - min.X, 0);
            (min, max) = rect.PointBounds;
            if (max.X > last.X) rect.Shift(far.X - max.X, 0);
            if (max.Y > last.Y) rect.Shift(0, far.Y - max.Y);
            (min, max) = rect.PointBounds;
            if (min.Y < first.Y) rect.Shift(0, near.Y - min.Y);
        }

        public Vector2 StageSize => rect.Object.Top.Size;
        public Vector2 WindowSize => rect.Object.Top.Scene!.Window;

        /// The window's corners, as points of the stage.
        public (Vector2 Min, Vector2 Max) WindowBounds
        {
            get
            {
                var side = (rect.WindowSize - rect.StageSize) / 2;
                return (-side, rect.StageSize + side);
            }
        }

        /// As large as it is drawn.
        public Vector2 SeenSize => rect.Object.FillsWindow && rect.Object.Size == rect.StageSize ? rect.WindowSize : rect.Object.Size;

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
