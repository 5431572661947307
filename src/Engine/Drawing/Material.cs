using SkiaSharp;

namespace Engine.Drawing;

/// Changes the colours of all that is drawn in it.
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

    /// Then it makes no difference whether it changes a finished picture, or each part before they are laid over each other.
    public required bool KeepsOpacity { get; init; }

    /// Red, green, blue and alpha in four rows, each made of the four that were there and a constant.
    public static Material Of(float[] matrix) => new() { Filter = SKColorFilter.CreateColorMatrix(matrix), KeepsOpacity = matrix[15..] is [0, 0, 0, 1, 0] };
}
