using Engine;
using Engine.Drawing;

namespace Game.Empire.Land;

/// Hides a label on the map while a part of it would be covered by the HUD or by the window's edge.
sealed class HudOverlapLabelFader : Component, ILateUpdate
{
    const float FadeSeconds = .12f, Room = 60;

    Group group = null!;
    HudOverlapChecker? overlapChecker;

    /// The additional space above a label on the map. The label is also hidden if the HUD or the window's edge covers this space.
    public float Above { get; init; }
    public float Below { get; init; }

    public void LateUpdate()
    {
        if (overlapChecker is null) return;
        var (min, max) = Object.Bounds;
        min.Y -= Below * Object.World.M22;
        max.Y += Above * Object.World.M22;
        var direction = overlapChecker.IsCovered(min, max) ? -1 : 1;
        group.Alpha = Math.Clamp(group.Alpha + direction * Loop.UnscaledDelta / FadeSeconds, 0, 1);
    }

    protected override void OnCreate()
    {
        group = Object.Add(new Group { Overflow = Room + Math.Max(Above, Below) });
        overlapChecker = Object.GetInParents<HudOverlapChecker>();
    }
}
