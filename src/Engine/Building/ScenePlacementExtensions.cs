using System.Numerics;
using Engine.Input;
using Engine.Layout;

namespace Engine.Building;

/// Places objects in their parents. x grows to the right, y upwards, except at an upper edge, where it grows downwards. Objects with a size of their own need
/// no width and height: Tag(…).TopLeft(x: 20, y: 8).
public static class ScenePlacementExtensions
{
    /// The width of a panel with two lists side by side.
    const float WideWidth = 1368;

    extension<T>(T item) where T : ISceneElement
    {
        public T Center(float? width = null, float? height = null, float x = 0, float y = 0)
            => item.Place(new(.5f), width, height, x, y);
        public T Top(float? width = null, float? height = null, float x = 0, float y = 0)
            => item.Place(new(.5f, 1), width, height, x, -y);
        public T Bottom(float? width = null, float? height = null, float x = 0, float y = 0)
            => item.Place(new(.5f, 0), width, height, x, y);
        public T Left(float? width = null, float? height = null, float x = 0, float y = 0)
            => item.Place(new(0, .5f), width, height, x, y);
        public T Right(float? width = null, float? height = null, float x = 0, float y = 0)
            => item.Place(new(1, .5f), width, height, x, y);
        public T TopLeft(float? width = null, float? height = null, float x = 0, float y = 0)
            => item.Place(new(0, 1), width, height, x, -y);
        public T TopRight(float? width = null, float? height = null, float x = 0, float y = 0)
            => item.Place(new(1), width, height, x, -y);
        public T BottomLeft(float? width = null, float? height = null, float x = 0, float y = 0)
            => item.Place(new(0), width, height, x, y);
        public T BottomRight(float? width = null, float? height = null, float x = 0, float y = 0)
            => item.Place(new(1, 0), width, height, x, y);

        /// Places the object below its parent, at the distance `gap`. Without a width or height, it keeps its own size.
        public T Below(float? width = null, float? height = null, float gap = 0)
        {
            item.Place(new(.5f, 0), width, height, 0, -gap).Object.Pivot = new(.5f, 1);
            return item;
        }

        /// Places the object at a point of its parent, from (0, 0) at the lower left to (1, 1) at the upper right. The same point of the object is placed
        /// there, moved by x and y. Without a width or height it keeps its own size.
        public T Place(Vector2 at, float? width, float? height, float x, float y)
        {
            var o = item.Object;
            o.AnchorMin = o.AnchorMax = o.Pivot = at;
            o.SizeDelta = new(width ?? o.SizeDelta.X, height ?? o.SizeDelta.Y);
            o.Position = new(x, y);
            return item;
        }

        public T Fill(float inset = 0) => item.Fill(inset, inset);

        /// Fills the parent, or the whole window if the parent fills the stage. Used for backgrounds, dark overlays and click areas. The object's children
        /// are still placed within the stage.
        public T FillWindow()
        {
            item.Object.FillsWindow = true;
            return item.Fill();
        }

        /// Fills the parent, with these margins at both sides, at the top and at the bottom.
        public T Fill(float sides, float top, float bottom) => item.Fill(sides, ends: (top + bottom) / 2).Move(y: (bottom - top) / 2);

        /// Fills the parent, with one margin for both sides and one for top and bottom.
        public T Fill(float sides, float ends)
        {
            var o = item.Object;
            (o.AnchorMin, o.AnchorMax, o.Pivot) = (Vector2.Zero, Vector2.One, new(.5f));
            (o.SizeDelta, o.Position) = (new(-2 * sides, -2 * ends), Vector2.Zero);
            return item;
        }

        /// Fills the parent's height, centred, with a fixed width and these margins.
        public T FullHeight(float width, float top = 0, float bottom = 0)
        {
            var o = item.Place(new(.5f), width, -top - bottom, 0, (bottom - top) / 2).Object;
            (o.AnchorMin, o.AnchorMax) = (new(.5f, 0), new(.5f, 1));
            return item;
        }

        /// Fills the parent's height, with this width. In wide windows it uses the width `wide` instead, by default that of two lists side by side, and the
        /// upper margin wideTop. `onChanged` is called at first and after each switch, with true for the wide layout.
        public T ResponsiveWidth(float width, float top = 0, float bottom = 0, float wide = WideWidth, float? wideTop = null, Action<bool>? onChanged = null)
        {
            var part = item.Object.Get<ResponsiveWidthLayout>() ?? item.FullHeight(width, top, bottom).Object.Add(new ResponsiveWidthLayout());
            (part.Width, part.WideWidth, part.Top, part.WideTop, part.Bottom, part.Changed) = (width, wide, top, wideTop, bottom, onChanged);
            return item;
        }

        /// Places the object along its parent's lower edge, with these margins at the sides.
        public T DockBottom(float height, float left = 0, float right = 0, float y = 0)
        {
            var o = item.Bottom(-left - right, height, x: (left - right) / 2, y).Object;
            (o.AnchorMin, o.AnchorMax) = (Vector2.Zero, Vector2.UnitX);
            return item;
        }

        /// Places the object along its parent's upper edge, with these margins at the sides.
        public T DockTop(float height, float left = 0, float right = 0, float y = 0)
        {
            var o = item.Top(-left - right, height, x: (left - right) / 2, y).Object;
            (o.AnchorMin, o.AnchorMax) = (Vector2.UnitY, Vector2.One);
            return item;
        }

        /// Makes the object as wide as the window, which can be wider than the stage. Its parent must be centred. StaticSprite.Wing tells a sprite the width
        /// of the areas beside the stage.
        public T FromEdgeToEdge()
        {
            item.Object.Add(new FillWindowWidthLayout());
            return item;
        }

        /// Places the object at the window's edge instead of the parent's, with the same distance.
        public T AtWindowEdge(bool isRight = false)
        {
            item.Object.Add(new WindowEdgeAnchor { IsRight = isRight });
            return item;
        }

        /// Scales a background up until it covers its parent's height.
        public T CoverHeight()
        {
            item.Object.Add(new CoverHeightScaler());
            return item;
        }

        /// Fills the parent. In a wide window, the object becomes a column at the right edge instead.
        public T AsSidePanel()
        {
            item.Object.Add(new SidePanelLayout());
            return item.Fill();
        }

        /// Makes the object a scrollable list at its parent's upper edge.
        public T Scrolls()
        {
            var o = item.Object;
            (o.AnchorMin, o.AnchorMax, o.Pivot, o.SizeDelta) = (Vector2.UnitY, Vector2.One, new(.5f, 1), new(0, o.SizeDelta.Y));
            o.Add(new Scroll { IsTouchTarget = true });
            return item;
        }

        /// Lays the object out in this size, then scales it to its parent's width, at the upper edge.
        public T ScaleToWidth(float width, float height)
        {
            item.Object.Add(new FitWidthScaler());
            return item.Top(width, height);
        }

        /// Takes one of several equal columns of its parent, counted from the left.
        public T Part(int index, int of) => item.Share(index / (float)of, (index + 1) / (float)of);

        /// Fills the parent's width from one share of it to another. 0 is its left edge, 1 its right edge.
        public T Share(float from, float to)
        {
            var o = item.Fill().Object;
            (o.AnchorMin, o.AnchorMax) = (new(from, 0), new(to, 1));
            return item;
        }

        /// Fills the parent's height between these two shares, counted from below.
        public T HeightShare(float from, float to)
        {
            var o = item.Fill().Object;
            (o.AnchorMin, o.AnchorMax) = (new(0, from), new(1, to));
            return item;
        }

        /// Scales the object down if it doesn't fit into its parent.
        public T Shrinks(float margin = 0, float marginShare = 0)
        {
            item.Object.Add(new FitParentScaler { Margin = margin, MarginShare = marginShare });
            return item;
        }

        public T Move(float x = 0, float y = 0)
        {
            item.Object.Position += new Vector2(x, y);
            return item;
        }

        /// Flips the object horizontally.
        public T Mirrored()
        {
            item.Object.Scale *= new Vector2(-1, 1);
            return item;
        }

        /// Rotates the object counter-clockwise, in degrees.
        public T Rotated(float angle)
        {
            item.Object.Rotation = angle;
            return item;
        }

        public T Hidden()
        {
            item.Object.SetActive(false);
            return item;
        }
    }
}
