/*
 * Finds a way by a breadth-first search over the four neighbours of each tile. Find returns it
 * tile by tile, and FindCorners shortens that list with IsFree, which tests whether a straight
 * line stays on open ground.
 */
using System.Numerics;

namespace Game.Explore;

/// Leads through a land over open tiles, around whoever bars them.
public static class ExploreWay
{
    const float Shoulder = .3f, Pace = .1f;

    /// The middles of the tiles on the shortest way, and the goal. None where there is no way.
    public static IReadOnlyList<Vector2> Find(ExploreMapObject land, Vector2 from, Vector2 goal)
    {
        var (start, end) = (TileAt(from), TileAt(goal));
        var barred = land.Objects.Where(one => one.IsBarringTheWay && one.Place != goal).Select(one => TileAt(one.Place)).ToHashSet();
        // The search runs from the goal, so each entry names the next tile towards it, and the way
        // can be read forwards from the start. The start may itself be closed or barred.
        var (nearer, queue) = (new Dictionary<(int X, int Y), (int X, int Y)> { [end] = end }, new Queue<(int X, int Y)>([end]));
        while (!nearer.ContainsKey(start) && queue.TryDequeue(out var tile))
            foreach (var next in (ReadOnlySpan<(int X, int Y)>)[(tile.X, tile.Y + 1), (tile.X, tile.Y - 1), (tile.X + 1, tile.Y), (tile.X - 1, tile.Y)])
                if ((next == start || land.Zone.Ground.IsOpen(next.X, next.Y) && !barred.Contains(next)) && nearer.TryAdd(next, tile)) queue.Enqueue(next);
        if (!nearer.TryGetValue(start, out var step)) return [];
        List<Vector2> way = [];
        for (; step != end; step = nearer[step]) way.Add(new(step.X + .5f, step.Y + .5f));
        return [.. way, goal];
    }

    /// The same way, but only with the points at which a walker has to turn.
    public static IReadOnlyList<Vector2> FindCorners(ExploreMapObject land, Vector2 from, Vector2 goal)
    {
        var way = Find(land, from, goal);
        List<Vector2> corners = [];
        for (var (i, here) = (0, from); i < way.Count; i++)
        {
            while (i + 1 < way.Count && IsFree(land, here, way[i + 1])) i++;
            corners.Add(here = way[i]);
        }
        return corners;
    }

    static bool IsFree(ExploreMapObject land, Vector2 from, Vector2 to)
    {
        var (way, length) = (to - from, Vector2.Distance(from, to));
        // Two points, .3 tiles to the left and right of the line, are tested at each step. From
        // (.5, .5) to (1.5, 1.5) they fall into tiles (0, 1) and (1, 0) halfway, so a diagonal
        // needs both of these open.
        var aside = new Vector2(-way.Y, way.X) * (Shoulder / length);
        for (var walked = 0f; walked < length; walked += Pace)
        {
            var place = from + way * (walked / length);
            if (!IsOpen(place + aside) || !IsOpen(place - aside)) return false;
        }
        return true;

        bool IsOpen(Vector2 place) => TileAt(place) is var (x, y) && land.Zone.Ground.IsOpen(x, y);
    }

    static (int X, int Y) TileAt(Vector2 place) => ((int)place.X, (int)place.Y);
}
