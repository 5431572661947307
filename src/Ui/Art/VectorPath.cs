using SkiaSharp;

namespace Game.Art;

/// A vector path that doesn't need native resources. The verbs are the commands of path data: M, L, C and Z.
public sealed partial class VectorPath(char[] verbs, SKPoint[] points)
{
    /// The bounds of the path. They include control points, so they can be larger than the visible shape.
    public SKRect Bounds { get; } = Around(points);

    public VectorPath Move(double x, double y) => Map(SKMatrix.CreateTranslation((float)x, (float)y));
    public VectorPath Scale(double x, double y) => Map(SKMatrix.CreateScale((float)x, (float)y));
    public VectorPath Turn(double degrees, double x = 0, double y = 0)
        => degrees == 0 ? this : Map(SKMatrix.CreateRotationDegrees((float)degrees, (float)x, (float)y));

    /// Makes the part of the path below y = 0 longer, by moving its points.
    public VectorPath Lengthen(double by)
        => new(verbs, [.. points.Select(point => point.Y > 0 ? point with { Y = point.Y + (float)by } : point)]);

    public VectorPath Bend(Func<SKPoint, SKPoint> move) => new(verbs, [.. points.Select(move)]);

    VectorPath Map(SKMatrix matrix) => new(verbs, matrix.MapPoints(points));

    public SKPath Path()
    {
        using var path = new SKPathBuilder();
        var next = 0;
        foreach (var verb in verbs)
            switch (verb)
            {
                case 'M':
                    path.MoveTo(points[next++]);
                    break;
                case 'L':
                    path.LineTo(points[next++]);
                    break;
                case 'C':
                    path.CubicTo(points[next], points[next + 1], points[next + 2]);
                    next += 3;
                    break;
                case 'Z':
                    path.Close();
                    break;
            }
        return path.Detach();
    }

    static SKRect Around(SKPoint[] points) => new(points.Min(p => p.X), points.Min(p => p.Y), points.Max(p => p.X), points.Max(p => p.Y));
}
