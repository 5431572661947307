using Engine.Animation;
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Dark on the left, so that words can stand on a landscape. In a wide window it fades to both sides of them.
sealed record WordShade : Surface
{
    static readonly Tone shade = 0x1E0F38;

    protected override float Reach => 0;

    public static void Cover(Pen pen, SKSize size)
    {
        var wing = Wing(size);
        var end = wing + (size.Width - 2 * wing) * .7f;
        List<(float At, double Strength)> steps = [(wing, .86), ((wing + end) / 2, .5), (end, 0)];
        for (var i = 4; wing > 0 && i >= 0; i--) steps.Insert(0, (wing * i / 5, .86 * Curve.Soft.At(i / 5f)));
        using var dark = SKShader.CreateLinearGradient(
            default, new(end, 0), [.. steps.Select(step => shade.Alpha(step.Strength))], [.. steps.Select(step => step.At / end)], SKShaderTileMode.Clamp);
        pen.Cover(dark);
    }

    protected override void Draw(Pen pen, SKSize size) => Cover(pen, size);
}
