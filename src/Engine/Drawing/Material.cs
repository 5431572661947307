using SkiaSharp;

namespace Engine.Drawing;

/// Changes the colours of all that is drawn in it.
public sealed class Material(SKColorFilter filter)
{
    public static readonly Material Greyscale = Of(
    [
        .299f, .587f, .114f, 0, 0,
        .299f, .587f, .114f, 0, 0,
        .299f, .587f, .114f, 0, 0,
        0, 0, 0, 1, 0,
    ]);

    public SKColorFilter Filter => filter;

    /// Red, green, blue and alpha in four rows, each made of the four that were there and a constant.
    public static Material Of(float[] matrix) => new(SKColorFilter.CreateColorMatrix(matrix));
}
