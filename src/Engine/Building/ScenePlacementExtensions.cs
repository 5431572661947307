using System.Numerics;
using Engine.Input;
using Engine.Layout;

namespace Engine.Building;

/// Where things stand in their parents. x counts to the right; y counts upwards, at an upper edge down from it. What knows its own
/// size needs no width and height: Tag(…).TopLeft(x: 20, y: 8).
public static class ScenePlacementExtensions
{
    /// Of a sheet with two lists side by side.
    const float BroadWidth = 1368;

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

        /// Hangs from the lower edge of its parent, outside of it.
        public T Below(float? width = null, float? height = null, float gap = 0)
        {
            item.Place(new(.5f, 0), width, height, 0, -gap).Object.Pivot = new(.5f, 1);
            return item;
        }

        /// Without a width or a height it keeps its own.
        public T Place(Vector2 at, float? width, float? height, float x, float y)
        {
            var o = item.Object;
            o.AnchorMin = o.AnchorMax = o.Pivot = at;
            o.SizeDelta = new(width ?? o.SizeDelta.X, height ?? o.SizeDelta.Y);
            o.Position = new(x, y);
            return item;
        }

        public T Fill(float inset = 0) => item.Fill(inset, inset);

        /// For a page's ground, a veil or a field to click: it is seen and touched as the window where its parent fills the stage. Its children keep that.
        public T FillWindow()
        {
            item.Object.FillsWindow = true;
            return item.Fill();
        }

        /// As wide as its parent less both sides, and from so far below its upper edge to so far above the lower one.
        public T Fill(float sides, float top, float bottom) => item.Fill(sides, ends: (top + bottom) / 2).Move(y: (bottom - top) / 2);

        /// Leaves free so much at both sides, and at the top and the bottom.
        public T Fill(float sides, float ends)
        {
            var o = item.Object;
            (o.AnchorMin, o.AnchorMax, o.Pivot) = (Vector2.Zero, Vector2.One, new(.5f));
            (o.SizeDelta, o.Position) = (new(-2 * sides, -2 * ends), Vector2.Zero);
            return item;
        }

        /// From the top to the bottom of its parent, in the middle; leaves so much free at the ends.
        public T Tall(float width, float top = 0, float bottom = 0)
        {
            var o = item.Place(new(.5f), width, -top - bottom, 0, (bottom - top) / 2).Object;
            (o.AnchorMin, o.AnchorMax) = (new(.5f, 0), new(.5f, 1));
            return item;
        }

        /// The same; in a wide window it is as broad as two lists side by side, and so are the lists that fill it.
        public T Broad(float width, float top = 0, float bottom = 0, float broad = BroadWidth, float? broadTop = null, Action<bool>? changed = null)
        {
            var part = item.Object.Get<ResponsiveWidthLayout>() ?? item.Tall(width, top, bottom).Object.Add(new ResponsiveWidthLayout());
            (part.Width, part.Broad, part.Top, part.BroadTop, part.Bottom, part.Changed) = (width, broad, top, broadTop, bottom, changed);
            return item;
        }

        /// Along the lower edge of its parent, from side to side or less.
        public T Foot(float height, float left = 0, float right = 0, float y = 0)
        {
            var o = item.Bottom(-left - right, height, x: (left - right) / 2, y).Object;
            (o.AnchorMin, o.AnchorMax) = (Vector2.Zero, Vector2.UnitX);
            return item;
        }

        /// The same along the upper edge.
        public T Head(float height, float left = 0, float right = 0, float y = 0)
        {
            var o = item.Top(-left - right, height, x: (left - right) / 2, y).Object;
            (o.AnchorMin, o.AnchorMax) = (Vector2.UnitY, Vector2.One);
            return item;
        }

        /// As wide as the window, whatever width it is given, in a parent that stands in the middle. What stands in it may go to the
        /// window's corners. Its picture learns from Still.Wing where the column begins.
        public T FromEdgeToEdge()
        {
            item.Object.Add(new WindowWidthLayout());
            return item;
        }

        /// What stands at its parent's left edge, or at its right one, stands as far from the window's.
        public T AtWindowEdge(bool isRight = false)
        {
            item.Object.Add(new WindowEdgeAnchor { IsRight = isRight });
            return item;
        }

        /// From the lower edge of its parent to the upper one, however high that is: it is seen from closer there.
        public T ReachesUp()
        {
            item.Object.Add(new CoverHeightScaler());
            return item;
        }

        /// Fills the stage; in a wide window it is a column at its right edge.
        public T Aside()
        {
            item.Object.Add(new SidePanelLayout());
            return item.Fill();
        }

        /// Along the upper edge of its parent, by finger or wheel as far as there is more.
        public T Scrolls()
        {
            var o = item.Object;
            (o.AnchorMin, o.AnchorMax, o.Pivot, o.SizeDelta) = (Vector2.UnitY, Vector2.One, new(.5f, 1), new(0, o.SizeDelta.Y));
            o.Add(new Scroll { IsTouchTarget = true });
            return item;
        }

        /// Made in this size and shown as wide as its parent, from the upper edge.
        public T Spread(float width, float height)
        {
            item.Object.Add(new FitWidthScaler());
            return item.Top(width, height);
        }

        /// One of several equal parts, counted from the left.
        public T Part(int place, int of) => item.Share(place / (float)of, (place + 1) / (float)of);

        /// From one share of its parent's width to another.
        public T Share(float from, float to)
        {
            var o = item.Fill().Object;
            (o.AnchorMin, o.AnchorMax) = (new(from, 0), new(to, 1));
            return item;
        }

        /// From one share of its parent's height to another, counted from below.
        public T HeightShare(float from, float to)
        {
            var o = item.Fill().Object;
            (o.AnchorMin, o.AnchorMax) = (new(0, from), new(1, to));
            return item;
        }

        /// Becomes smaller where its parent has no room for it.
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

        /// Left and right change places.
        public T Mirrored()
        {
            item.Object.Scale *= new Vector2(-1, 1);
            return item;
        }

        /// Against the clock, in degrees.
        public T Turned(float angle)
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
