using System.Numerics;

namespace Engine.Layout;

/// Scales its object to fit into its parent. Can also enlarge it.
public sealed class FitParentScaler : Component, ILayout
{
    /// Space that stays free at both sides: at least this, and at least MarginShare of the parent's width.
    public float Margin { get; init; }
    public float MarginShare { get; init; }

    public float MaxScale { get; init; } = 1;

    public void LayOut()
    {
        var whole = Object.Parent!.Size;
        var room = (whole - new Vector2(2 * Math.Max(Margin, MarginShare * whole.X), 0)) / Object.Size;
        Object.Scale = new Vector2(Math.Min(MaxScale, Math.Min(room.X, room.Y)));
    }
}
