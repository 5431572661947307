using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Dark on the left, so that words can stand on a landscape.
sealed record WordShade : Surface
{
    static readonly Tone shade = 0x1E0F38;

    protected override float Reach => 0;

    public static void Cover(Pen pen, SKSize size)
    {
        var wing = Wing(size);
        var end = wing + (size.Width - 2 * wing) * .7f;
        SKColor[] colors = [shade.Alpha(.86), shade.Alpha(.86), shade.Alpha(.5), shade.Alpha(0)];
        using var dark = SKShader.CreateLinearGradient(default, new(end, 0), colors, [0, wing / end, (1 + wing / end) / 2, 1], SKShaderTileMode.Clamp);
        pen.Cover(dark);
    }

    protected override void Draw(Pen pen, SKSize size) => Cover(pen, size);
}
