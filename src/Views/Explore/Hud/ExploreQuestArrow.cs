using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Explore.Land;
using Game.Explore.Party;
using Infrastructure.Wiring;

namespace Game.Explore.Hud;

/// Leads to where the open errand is done: by a line of dots from the party
/// as long as that is in sight, else by an arrow at the edge of the stage.
public sealed class ExploreQuestArrow : Component, IExploreQuestArrow, ILateUpdate
{
    /// In tiles. Near the goal both give way, so that a part of the line remains.
    const float LineBegins = .7f, LineEnds = .9f, WholeFrom = 2.4f;

    readonly Vector2[] ends = new Vector2[2];
    [Inject] readonly ExploreMapObject map = null!;
    Vector2 target;
    bool hasTargetPosition;

    public required Camera worldCamera { get; init; }
    public required ExplorePlayerController player { get; init; }
    public required Line[] line { get; init; }
    public required SceneObject picture { get; init; }

    /// What lies behind the bar at the top isn't in sight.
    public float barHeight { get; init; }

    /// What the HUD leaves free at the edges.
    public EdgeInsets edgePadding { get; init; }

    /// From the player to the next step, around whatever bars the way.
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

    /// Who clicks the arrow is led where it points.
    public void Follow()
    {
        if (hasTargetPosition) player.WalkTo(target);
    }

    public void LateUpdate()
    {
        var way = (worldCamera.ToPoint(target * LandCoordinates.Tile) - this.StageSize / 2) * new Vector2(1, -1);
        var corner = this.WindowSize / 2;
        var isInSight = MathF.Abs(way.X) <= corner.X && way.Y >= -corner.Y && way.Y <= corner.Y - barHeight;
        ShowLine(hasTargetPosition && isInSight);
        picture.SetActive(!isInSight);
        if (isInSight) return;
        Object.Position = MeetEdge(way, -corner + new Vector2(edgePadding.Left, edgePadding.Bottom), corner - new Vector2(edgePadding.Right, edgePadding.Top));
        Object.Rotation = -MathF.Atan2(way.X, way.Y) * 180 / MathF.PI;
    }

    protected override void OnDisable() => ShowLine(false);

    /// Where the way from the middle leaves the rectangle.
    public static Vector2 MeetEdge(Vector2 way, Vector2 min, Vector2 max)
    {
        var (x, y) = (Share(way.X, min.X, max.X), Share(way.Y, min.Y, max.Y));
        return way * Math.Min(1, Math.Min(x, y));

        static float Share(float way, float least, float most) => way > 0 ? most / way : way < 0 ? least / way : float.PositiveInfinity;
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
        (ends[0], ends[1]) = ((start + step * LineBegins) * LandCoordinates.Tile, (target - step * LineEnds) * LandCoordinates.Tile);
    }
}
