using SkiaSharp;

namespace Game.Art;

/// The part that creates outlines of basic shapes.
partial class VectorPath
{
    /// The position of the control points with which a curve becomes a quarter of a circle, as a share of the radius.
    const double Quarter = .5523;

    public static VectorPath Line(double x0, double y0, double x1, double y1) => new([.. "ML"], [At(x0, y0), At(x1, y1)]);

    public static VectorPath Circle(double x, double y, double radius) => Box(x - radius, y - radius, 2 * radius, 2 * radius, radius);

    public static VectorPath Box(double x, double y, double width, double height, double radius = 0)
    {
        var (right, bottom, pull) = (x + width, y + height, radius * (1 - Quarter));
        SKPoint[] points =
        [
            At(x + radius, y), At(right - radius, y),
            At(right - pull, y), At(right, y + pull), At(right, y + radius), At(right, bottom - radius),
            At(right, bottom - pull), At(right - pull, bottom), At(right - radius, bottom), At(x + radius, bottom),
            At(x + pull, bottom), At(x, bottom - pull), At(x, bottom - radius), At(x, y + radius),
            At(x, y + pull), At(x + pull, y), At(x + radius, y),
        ];
        return new([.. "MLCLCLCLCZ"], points);
    }
}
