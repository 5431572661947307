using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Dark from the left, so that words can stand on a landscape.
sealed record WordShade : Surface
{
    static readonly Tone shade = 0x1E0F38;

    protected override float Reach => 0;

    public static void Cover(Pen pen, SKSize size)
    {
        SKColor[] colors = [shade.Alpha(.86), shade.Alpha(.5), shade.Alpha(0)];
        using var dark = SKShader.CreateLinearGradient(new(0, 0), new(size.Width * .7f, 0), colors, SKShaderTileMode.Clamp);
        pen.Cover(dark);
    }

    protected override void Draw(Pen pen, SKSize size) => Cover(pen, size);
}
