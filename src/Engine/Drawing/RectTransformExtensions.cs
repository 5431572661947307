using System.Numerics;

namespace Engine.Drawing;

public static class RectTransformExtensions
{
    const float Margin = 5;

    extension(ISceneElement rect)
    {
        /// Moves the object back into the window, with a margin. If it is larger than the window, its upper right corner stays visible.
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
        public Vector2 WindowSize => rect.Object.Top.Scene!.WindowSize;

        /// The window's lower left and upper right corner, in stage coordinates.
        public (Vector2 Min, Vector2 Max) WindowBounds
        {
            get
            {
                var side = (rect.WindowSize - rect.StageSize) / 2;
                return (-side, rect.StageSize + side);
            }
        }

        /// The size in which the object is drawn. Objects that fill the window have the window's size instead of their own.
        public Vector2 VisibleSize => rect.Object.FillsWindow && rect.Object.Size == rect.StageSize ? rect.WindowSize : rect.Object.Size;

        /// The corners of the object's rectangle, counted from the stage's upper left corner.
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
