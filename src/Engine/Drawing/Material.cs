using SkiaSharp;

namespace Engine.Drawing;

/// A colour filter for everything that is drawn with it.
public sealed class Material
{
    public static readonly Material Greyscale = Of(
    [
        .299f, .587f, .114f, 0, 0,
        .299f, .587f, .114f, 0, 0,
        .299f, .587f, .114f, 0, 0,
        0, 0, 0, 1, 0,
    ]);

    public required SKColorFilter Filter { get; init; }

    /// True if the material leaves transparency unchanged. Then it can be applied to each part instead of the combined picture.
    public required bool KeepsOpacity { get; init; }

    /// Creates a material from a colour matrix: four rows for red, green, blue and alpha, each with four factors and a constant.
    public static Material Of(float[] matrix) => new() { Filter = SKColorFilter.CreateColorMatrix(matrix), KeepsOpacity = matrix[15..] is [0, 0, 0, 1, 0] };
}
