using System.Numerics;
using Game.Art;
using Game.Empire.Land;
using SkiaSharp;

namespace Game.Empire.Walkers;

/// The roads as a tree of points. Each road begins at a previous one, so there is exactly one path between two buildings.
sealed class RoadGraph
{
    const float Step = 14;

    readonly List<(Vector2 Point, int Before)> points = [];

    public RoadGraph(IEnumerable<KingdomMapConfig.Way> roads)
    {
        foreach (var road in roads)
        {
            using var path = VectorPath.Curve(road.Corners).Path();
            using var measure = new SKPathMeasure(path);
            var steps = Math.Max(1, (int)(measure.Length / Step));
            for (var i = 0; i <= steps; i++)
            {
                var at = measure.GetPosition(measure.Length * i / steps);
                var point = new Vector2(at.X, at.Y);
                points.Add((point, i > 0 ? points.Count - 1 : Nearest(point)));
            }
        }
    }

    /// The path between the points on the roads that are nearest to these two positions.
    public Vector2[] Between(Vector2 from, Vector2 to)
    {
        var (up, down) = (ToCastle(Nearest(from)), ToCastle(Nearest(to)));
        var fork = up.First(down.Contains);
        return [.. up.TakeWhile(point => point != fork).Append(fork)
            .Concat(down.TakeWhile(point => point != fork).Reverse()).Select(point => points[point].Point)];
    }

    int Nearest(Vector2 place) => points.Count == 0 ? -1 : points.Index().MinBy(point => Vector2.DistanceSquared(point.Item.Point, place)).Index;

    List<int> ToCastle(int point)
    {
        List<int> route = [];
        for (; point >= 0; point = points[point].Before) route.Add(point);
        return route;
    }
}
