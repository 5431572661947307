using System.Numerics;

namespace Engine.Drawing;

public static class TransformConversionHelper
{
    /// The position at which an object would be drawn exactly over another one, whatever cameras and transforms each is in.
    public static Vector2 Rect2Rect(ISceneElement from, ISceneElement to)
    {
        var goal = to.WorldAt(from.PointAt(from.GetCenterWorldPoint()));
        var parent = to.Object.Parent;
        return to.Object.Position + (parent is null ? goal - to.GetCenterWorldPoint() : parent.ToLocal(goal) - parent.ToLocal(to.GetCenterWorldPoint()));
    }
}
