using System.Numerics;
using Engine.Typography;

namespace Engine.Layout;

/// Base class of rows and columns. Across its direction, each child stays where it was placed.
public abstract class Stack(bool isDown) : Arrangement
{
    readonly int axis = isDown ? 1 : 0;

    public float Spacing { get; init; }

    /// The alignment of the children if there is more space than they need.
    public Align Align { get; init; }

    /// If true, the row or column is as long as its children, unless one of them grows.
    public bool FitsContent { get; init; }

    protected override void Arrange(ReadOnlySpan<SceneObject> shown)
    {
        var start = (int)Align / 2f;
        foreach (var child in shown) Anchor(child, isDown ? 1 - start : start);
        var gaps = Spacing * Math.Max(0, shown.Length - 1) + (isDown ? Padding.Height : Padding.Width);
        var grows = Grow(shown, Object.Size[axis] - gaps);
        var length = gaps;
        foreach (var child in shown) length += child.SizeDelta[axis];
        if (FitsContent && !grows) Object.SizeDelta = With(Object.SizeDelta, length);
        var place = (isDown ? Padding.Top : Padding.Left) - length * start;
        foreach (var child in shown)
        {
            var (size, pivot) = (child.SizeDelta[axis], child.Pivot[axis]);
            child.Position = With(child.Position, isDown ? -place - size * (1 - pivot) : place + size * pivot);
            place += size + Spacing;
        }
    }

    /// Distributes the free space among the children that grow. False if there are none.
    bool Grow(ReadOnlySpan<SceneObject> shown, float room)
    {
        var shares = 0f;
        foreach (var child in shown)
            if (Share(child) is > 0 and var share) shares += share;
            else room -= child.SizeDelta[axis];
        foreach (var child in shown)
            if (Share(child) is > 0 and var share) child.SizeDelta = With(child.SizeDelta, Math.Max(0, room * share / shares));
        return shares > 0;
    }

    void Anchor(SceneObject child, float anchor)
        => (child.AnchorMin, child.AnchorMax) = (With(child.AnchorMin, anchor), With(child.AnchorMax, anchor));

    Vector2 With(Vector2 vector, float value)
    {
        vector[axis] = value;
        return vector;
    }

    static float Share(SceneObject child) => child.Get<LayoutItem>()?.Grows ?? 0;
}
