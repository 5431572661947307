using System.Numerics;

namespace Engine.Layout;

/// Shrinks its object until it fits into its parent. It may also grow.
public sealed class FitParentScaler : Component, ILayout
{
    /// Stays free at both sides, and at least this share of its parent's width.
    public float Margin { get; init; }
    public float MarginShare { get; init; }

    public float Most { get; init; } = 1;

    public void LayOut()
    {
        var whole = Object.Parent!.Size;
        var room = (whole - new Vector2(2 * Math.Max(Margin, MarginShare * whole.X), 0)) / Object.Size;
        Object.Scale = new Vector2(Math.Min(Most, Math.Min(room.X, room.Y)));
    }
}
