using System.Numerics;

namespace Game.Explore.Party;

/// The path to a position that the player has clicked. Ends there, at an obstacle, or when he steers manually.
public sealed class ClickToMovePath(ExploreMapObject land)
{
    const float Near = .2f, Tolerance = .01f;
    const int StepsBeforeAWall = 10;

    readonly Queue<Vector2> corners = [];
    int stepsInVain;

    public bool HasWaypoints => corners.Count > 0;

    /// Starts the player's walk to a clicked position. If the target can't be entered, the path ends in front of it.
    public void Begin(Vector2 from, Vector2 goal)
    {
        End();
        var path = ExplorePathfinder.FindCorners(land, from, goal);
        var isOpen = land.Zone.Ground.IsOpen((int)goal.X, (int)goal.Y);
        foreach (var corner in isOpen ? path : path.SkipLast(1)) corners.Enqueue(corner);
    }

    public void End()
    {
        corners.Clear();
        stepsInVain = 0;
    }

    /// The direction from `place` to the next point of the path to the clicked position. Zero at the end of the path.
    public Vector2 DirectionFrom(Vector2 place)
    {
        while (corners.TryPeek(out var near) && Vector2.Distance(place, near) < Near) corners.Dequeue();
        return corners.TryPeek(out var next) ? Vector2.Normalize(next - place) : default;
    }

    public void Step(float walked)
    {
        stepsInVain = walked > Tolerance ? 0 : stepsInVain + 1;
        if (stepsInVain > StepsBeforeAWall) End();
    }
}
