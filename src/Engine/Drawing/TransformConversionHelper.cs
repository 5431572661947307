using System.Numerics;

namespace Engine.Drawing;

public static class TransformConversionHelper
{
    /// Where something has to be put so that its middle is seen over that of another one, however each of them is seen.
    public static Vector2 Rect2Rect(ISceneElement from, ISceneElement to)
    {
        var goal = to.WorldAt(from.PointAt(from.GetCenterWorldPoint()));
        var parent = to.Object.Parent;
        return to.Object.Position + (parent is null ? goal - to.GetCenterWorldPoint() : parent.ToLocal(goal) - parent.ToLocal(to.GetCenterWorldPoint()));
    }
}
