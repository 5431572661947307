/*
 * Searches breadth-first over open tiles, in four directions and from the goal back to the start.
 * The barred tiles come from the current state of the land's objects, so a path can become
 * outdated when one of them changes. FindCorners repeats the search with fewer and fewer avoided
 * tiles, then shortens the result to straight stretches.
 */
using System.Numerics;

namespace Game.Explore;

/// Finds paths around obstacles in a land, a map on which the player walks around.
public static class ExplorePathfinder
{
    const float Shoulder = .3f, Pace = .1f, DistanceFromFoes = 2;

    /// The centres of the tiles on the shortest path, followed by the goal. Empty if there is no path.
    public static IReadOnlyList<Vector2> Find(ExploreMapObject land, Vector2 from, Vector2 goal) => Find(land.Zone.Ground, from, goal, BarredTiles(land, goal));

    /// The path reduced to the points at which the direction changes. It avoids enemies if possible. If a closed fence blocks every way, it leads up to the
    /// fence.
    public static IReadOnlyList<Vector2> FindCorners(ExploreMapObject land, Vector2 from, Vector2 goal)
    {
        var (ground, blocked) = (land.Zone.Ground, BarredTiles(land, goal));
        var foes = land.Objects.Where(one => one.IsFoe).Select(one => one.Place).ToList();
        var risky = ground.Tiles.Select(tile => (tile.X, tile.Y)).Where(tile => foes.Exists(foe => Vector2.Distance(foe, MiddleOf(tile)) < DistanceFromFoes));
        // The first set that yields a path wins: without barriers and foes, then without barriers,
        // then limited by the ground alone. Corners gets the same set, so that no shortcut crosses
        // what the search went around.
        foreach (var avoided in (HashSet<(int, int)>[])[[.. blocked, .. risky], blocked, []])
            if (Find(ground, from, goal, avoided) is [_, ..] path) return Corners(ground, from, path, avoided);
        return [];
    }

    /// <summary>
    /// An object exactly at the goal isn't barred, so that the way can lead to it.
    /// </summary>
    static HashSet<(int X, int Y)> BarredTiles(ExploreMapObject land, Vector2 goal) =>
        [.. land.Objects.Where(one => one.IsBarringTheWay && one.Place != goal).Select(one => TileAt(one.Place))];

    static IReadOnlyList<Vector2> Find(ExploreTileMap ground, Vector2 from, Vector2 goal, HashSet<(int X, int Y)> blocked)
    {
        var (start, end) = (TileAt(from), TileAt(goal));
        // Maps each tile reached to its neighbour one step nearer the goal; the goal maps to
        // itself.
        var (nearer, queue) = (new Dictionary<(int X, int Y), (int X, int Y)> { [end] = end }, new Queue<(int X, int Y)>([end]));
        while (!nearer.ContainsKey(start) && queue.TryDequeue(out var tile))
            foreach (var next in (ReadOnlySpan<(int X, int Y)>)[(tile.X, tile.Y + 1), (tile.X, tile.Y - 1), (tile.X + 1, tile.Y), (tile.X - 1, tile.Y)])
                if ((next == start || ground.IsOpen(next.X, next.Y) && !blocked.Contains(next)) && nearer.TryAdd(next, tile)) queue.Enqueue(next);
        if (!nearer.TryGetValue(start, out var step)) return [];
        List<Vector2> path = [];
        // Leaves out the start tile: straight from tile (0, 0) to (2, 0), the path is (1.5, 0.5),
        // then the goal.
        for (; step != end; step = nearer[step]) path.Add(MiddleOf(step));
        return [.. path, goal];
    }

    /// <summary>
    /// Skips points while the straight line to the next one is free. The point at i is added even
    /// if no line is, so each round advances.
    /// </summary>
    static List<Vector2> Corners(ExploreTileMap ground, Vector2 from, IReadOnlyList<Vector2> path, HashSet<(int X, int Y)> blocked)
    {
        List<Vector2> corners = [];
        for (var (i, here) = (0, from); i < path.Count; i++)
        {
            while (i + 1 < path.Count && IsFree(ground, here, path[i + 1], blocked)) i++;
            corners.Add(here = path[i]);
        }
        return corners;
    }

    static bool IsFree(ExploreTileMap ground, Vector2 from, Vector2 to, HashSet<(int X, int Y)> blocked)
    {
        var (delta, length) = (to - from, Vector2.Distance(from, to));
        // A vector of length Shoulder at right angles to the walk: for delta (3, 4) it is (-0.24,
        // 0.18). If length is 0, the loop doesn't run and the result is true.
        var sideOffset = new Vector2(-delta.Y, delta.X) * (Shoulder / length);
        for (var walked = 0f; walked < length; walked += Pace)
        {
            var place = from + delta * (walked / length);
            if (!IsOpen(place + sideOffset) || !IsOpen(place - sideOffset)) return false;
        }
        return true;

        bool IsOpen(Vector2 place) => TileAt(place) is var tile && ground.IsOpen(tile.X, tile.Y) && !blocked.Contains(tile);
    }

    /// <summary>
    /// The cast drops the fraction, so (2.7, 3.2) lies in tile (2, 3).
    /// </summary>
    static (int X, int Y) TileAt(Vector2 place) => ((int)place.X, (int)place.Y);
    static Vector2 MiddleOf((int X, int Y) tile) => new(tile.X + .5f, tile.Y + .5f);
}
