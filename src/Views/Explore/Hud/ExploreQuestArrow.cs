using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Explore.Land;
using Game.Explore.Party;

namespace Game.Explore.Hud;

/// Leads to where the open errand is done: by a line of dots as long as that is in sight, else by an arrow at the edge of the stage.
public sealed class ExploreQuestArrow : Component, IExploreQuestArrow, ILateUpdate
{
    const float LineBegins = .7f, LineEnds = .9f;
    Vector2 target;
    bool hasTargetPosition;

    public required Camera worldCamera { get; init; }
    public required ExplorePlayerController player { get; init; }
    public required Line[] line { get; init; }
    public required SceneObject picture { get; init; }

    /// What the HUD leaves free at the edges.
    public Edges edgePadding { get; init; }

    public void PointTo(Vector2 worldPosition)
    {
        target = worldPosition;
        hasTargetPosition = true;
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

    public void LateUpdate()
    {
        var stage = Object.Parent!.Size;
        var seen = worldCamera.ToPoint(target * LandLayout.Tile);
        var isInSight = seen.X >= 0 && seen.Y >= 0 && seen.X <= stage.X && seen.Y <= stage.Y;
        ShowLine(hasTargetPosition && isInSight);
        picture.SetActive(!isInSight);
        if (isInSight) return;
        var way = (seen - stage / 2) * new Vector2(1, -1);
        Object.Position = MeetEdge(way, -stage / 2 + new Vector2(edgePadding.Left, edgePadding.Bottom), stage / 2 - new Vector2(edgePadding.Right, edgePadding.Top));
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
        var way = target - player.SeenPlace;
        var length = way.Length();
        var (from, to) = (player.SeenPlace + way * (LineBegins / length), target - way * (LineEnds / length));
        foreach (var part in line)
        {
            part.Object.SetActive(isShown && length > LineBegins + LineEnds);
            part.Points = [from * LandLayout.Tile, to * LandLayout.Tile];
        }
    }
}
