using Engine.Animation;
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Darkens the left side of a landscape, so that text is readable. Fades smoothly, so that no edge is visible in wide windows.
sealed record SceneLeftFade : WidgetSprite
{
    static readonly RgbColor shade = 0x1E0F38;

    protected override float Reach => 0;

    public static void Cover(SurfacePainter painter, SKSize size)
    {
        var wing = Wing(size);
        var end = wing + (size.Width - 2 * wing) * .7f;
        var steps = Enumerable.Range(0, 9).Select(i => i / 8f);
        using var dark = wing > 0
            ? SKShader.CreateLinearGradient(new(wing / 4, 0), new(end, 0),
                [.. steps.Select(step => shade.Alpha(.86 * Curve.Soft.At(1 - step)))], [.. steps], SKShaderTileMode.Clamp)
            : SKShader.CreateLinearGradient(default, new(end, 0), [shade.Alpha(.93), shade.Alpha(.78), shade.Alpha(0)], [0, .55f, 1], SKShaderTileMode.Clamp);
        painter.Cover(dark);
    }

    protected override void Draw(SurfacePainter painter, SKSize size) => Cover(painter, size);
}
