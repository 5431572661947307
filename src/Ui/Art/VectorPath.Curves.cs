using System.Globalization;
using SkiaSharp;

namespace Game.Art;

/// The part that creates outlines through a list of points.
partial class VectorPath
{
    /// The distance between a corner of a curve and its control points, as a share of the distance to the next corner.
    const double Reach = .37;

    /// A closed curve through points such as "0,0 10,-5! 20,0". The "!" marks a sharp corner.
    public static VectorPath Blob(string corners) => Spline(CurvePoint.Parse(corners), isClosed: true);

    /// An open curve through points such as "0,0 10,-5! 20,0". The "!" marks a sharp corner.
    public static VectorPath Curve(string corners) => Spline(CurvePoint.Parse(corners), isClosed: false);

    static VectorPath Spline(CurvePoint[] corners, bool isClosed)
    {
        var verbs = new List<char> { 'M' };
        var points = new List<SKPoint> { At(corners[0].X, corners[0].Y) };
        for (var i = 0; i < (isClosed ? corners.Length : corners.Length - 1); i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % corners.Length]);
            var isStraight = from.IsSharp && to.IsSharp;
            verbs.Add(isStraight ? 'L' : 'C');
            if (!isStraight)
            {
                var reach = double.Hypot(to.X - from.X, to.Y - from.Y) * Reach;
                var (leaveX, leaveY) = Direction(corners, i, (to.X - from.X, to.Y - from.Y), isClosed);
                var (arriveX, arriveY) = Direction(corners, (i + 1) % corners.Length, (to.X - from.X, to.Y - from.Y), isClosed);
                points.Add(At(from.X + leaveX * reach, from.Y + leaveY * reach));
                points.Add(At(to.X - arriveX * reach, to.Y - arriveY * reach));
            }
            points.Add(At(to.X, to.Y));
        }
        if (isClosed) verbs.Add('Z');
        return new([.. verbs], [.. points]);
    }

    /// The direction of the curve in a point. At sharp points and at the ends, it is that of `way`, the straight line along the current segment. At round
    /// points, it is parallel to the line between the neighbouring points.
    static (double X, double Y) Direction(CurvePoint[] corners, int at, (double X, double Y) way, bool isClosed)
    {
        var isEnd = !isClosed && (at == 0 || at == corners.Length - 1);
        if (corners[at].IsSharp || isEnd) return Unit(way.X, way.Y);
        var (before, after) = (corners[(at + corners.Length - 1) % corners.Length], corners[(at + 1) % corners.Length]);
        return Unit(after.X - before.X, after.Y - before.Y);
    }

    static (double X, double Y) Unit(double x, double y)
    {
        var length = Math.Max(double.Hypot(x, y), 1e-6);
        return (x / length, y / length);
    }

    static SKPoint At(double x, double y) => new((float)x, (float)y);

    /// Parses path data. Only absolute M, L, C and Z commands are supported.
    public static VectorPath Data(string data)
    {
        var verbs = new List<char>();
        var points = new List<SKPoint>();
        for (var at = 0; at < data.Length;)
        {
            var verb = data[at++];
            verbs.Add(verb);
            var count = verb switch { 'M' or 'L' => 1, 'C' => 3, 'Z' => 0, _ => throw new FormatException($"'{verb}' in the path {data}") };
            for (; count > 0; count--) points.Add(new(Number(data, ref at), Number(data, ref at)));
        }
        return new([.. verbs], [.. points]);
    }

    static float Number(string data, ref int at)
    {
        while (data[at] is ' ' or ',') at++;
        var start = at++;
        while (at < data.Length && (char.IsAsciiDigit(data[at]) || data[at] == '.')) at++;
        return float.Parse(data.AsSpan(start, at - start), CultureInfo.InvariantCulture);
    }
}
