using Engine;
using Engine.Drawing;

namespace Game.Empire.Land;

/// On the plate with a place's name, and on what else is written there: it goes while a bar or a medal over the map, or the window's edge,
/// would hide a part of it.
sealed class MapLabelFader : Component, ILateUpdate
{
    const float FadeSeconds = .12f, Room = 60;

    Group group = null!;
    MapOcclusionChecker? bars;

    /// How far what belongs to the plate stands out over and under it.
    public float Above { get; init; }
    public float Below { get; init; }

    public void LateUpdate()
    {
        if (bars is null) return;
        var (min, max) = Object.Bounds;
        min.Y -= Below * Object.World.M22;
        max.Y += Above * Object.World.M22;
        var way = bars.IsCovered(min, max) ? -1 : 1;
        group.Alpha = Math.Clamp(group.Alpha + way * Loop.UnscaledDelta / FadeSeconds, 0, 1);
    }

    protected override void OnCreate()
    {
        group = Object.Add(new Group { Reach = Room + Math.Max(Above, Below) });
        bars = Object.GetInParents<MapOcclusionChecker>();
    }
}
