using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Explore.Land;
using Game.Explore.Party;
using Infrastructure.Wiring;

namespace Game.Explore.Hud;

/// Shows the direction to the current quest's target: a dotted line if it is visible, otherwise an arrow at the edge of the screen.
public sealed class ExploreQuestArrow : Component, IExploreQuestArrow, ILateUpdate
{
    /// The dotted line to the quest's target begins LineBegins tiles from the party and ends LineEnds tiles before the target. If they are closer together
    /// than WholeFrom tiles, both distances are shortened in proportion.
    const float LineBegins = .7f, LineEnds = .9f, WholeFrom = 2.4f;

    readonly Vector2[] ends = new Vector2[2];
    [Inject] readonly ExploreMapObject map = null!;
    Vector2 target;
    bool hasTargetPosition;

    public required Camera worldCamera { get; init; }
    public required ExplorePlayerController player { get; init; }
    public required Line[] line { get; init; }
    public required SceneObject picture { get; init; }

    /// The height of the bar at the upper edge of the screen. A quest's target behind it counts as not visible.
    public float barHeight { get; init; }

    /// The areas at the edges of the screen in which the arrow to the quest's target isn't placed.
    public EdgeInsets edgePadding { get; init; }

    /// The direction to the next point of the path to the target. Null if there is none.
    public Vector2? NextStep => hasTargetPosition && ExplorePathfinder.Find(map, player.Place, target) is [var next, ..] ? next - player.Place : null;

    public void PointTo(Vector2 worldPosition)
    {
        (target, hasTargetPosition) = (worldPosition, true);
        SetVisible(true);
    }

    public void SetVisible(bool isVisible)
    {
        hasTargetPosition &= isVisible;
        Object.SetActive(hasTargetPosition);
        LateUpdate();
    }

    public bool TryGetTargetPosition(out Vector2 worldPosition)
    {
        worldPosition = target;
        return hasTargetPosition;
    }

    /// Lets the party walk to the target of the current quest. Called when the player clicks the arrow that points there.
    public void Follow()
    {
        if (hasTargetPosition) player.WalkTo(target);
    }

    public void LateUpdate()
    {
        var delta = (worldCamera.ToPoint(target * LandPlacementExtensions.Tile) - this.StageSize / 2) * new Vector2(1, -1);
        var corner = this.WindowSize / 2;
        var isInSight = MathF.Abs(delta.X) <= corner.X && delta.Y >= -corner.Y && delta.Y <= corner.Y - barHeight;
        ShowLine(hasTargetPosition && isInSight);
        picture.SetActive(!isInSight);
        if (isInSight) return;
        Object.Position = MeetEdge(delta, -corner + new Vector2(edgePadding.Left, edgePadding.Bottom),
            corner - new Vector2(edgePadding.Right, edgePadding.Top));
        Object.Rotation = -MathF.Atan2(delta.X, delta.Y) * 180 / MathF.PI;
    }

    protected override void OnDisable() => ShowLine(false);

    /// The point where a line from the rectangle's centre in the direction `delta` crosses its edge. `min` and `max` are two corners, relative to the centre.
    /// Returns `delta` itself if it lies inside.
    public static Vector2 MeetEdge(Vector2 delta, Vector2 min, Vector2 max)
    {
        var (x, y) = (Share(delta.X, min.X, max.X), Share(delta.Y, min.Y, max.Y));
        return delta * Math.Min(1, Math.Min(x, y));

        static float Share(float distance, float least, float most) => distance > 0 ? most / distance : distance < 0 ? least / distance
            : float.PositiveInfinity;
    }

    void ShowLine(bool isShown)
    {
        if (isShown) Span(player.InterpolatedPosition);
        foreach (var part in line)
        {
            part.Object.SetActive(isShown);
            part.Points = ends;
        }
    }

    void Span(Vector2 start)
    {
        var step = (target - start) / Math.Max(WholeFrom, Vector2.Distance(start, target));
        (ends[0], ends[1]) = ((start + step * LineBegins) * LandPlacementExtensions.Tile, (target - step * LineEnds) * LandPlacementExtensions.Tile);
    }
}
