/*
 * Covers the canvas with a radial gradient that ends in a dark tone, then lays faint rays over it
 * from the same centre. RaysFrom only builds the path, so other drawings can use the rays in their
 * own paint.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Rays of one colour on a dark background. Middle is the vertical position of their centre, from 0 at the upper edge to 1 at the lower one.
sealed record Sunburst(RgbColor Light, RgbColor Tone, float Middle) : WidgetSprite
{
    const int Rays = 14;

    static readonly RgbColor night = 0x221240;

    /// <summary>
    /// Relies on Draw covering the whole canvas before anything else.
    /// </summary>
    public override bool IsOpaque => true;

    protected override float Reach => 0;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var (middle, reach) = (new SKPoint(size.Width / 2, size.Height * Middle), size.Height * .62f);
        using var background = SKShader.CreateRadialGradient(middle, reach, [Light.Light(.6), Light, Tone, night], [0, .2f, .52f, 1], SKShaderTileMode.Clamp);
        painter.Cover(background);

        // Three times the gradient's radius is 1.86 times the height, so the rays go on well
        // beyond the gradient's last stop.
        using var rays = RaysFrom(middle, reach * 3);
        using var paint = new SKPaint { IsAntialias = true, Color = Light.Light(.7).Alpha(.15) };
        painter.Canvas.DrawPath(rays, paint);
    }

    internal static SKPath RaysFrom(SKPoint middle, float reach)
    {
        using var builder = new SKPathBuilder();
        for (var i = 0; i < Rays; i++)
        {
            // Rays are one unit apart, so wide ones take .68 and narrow ones .24, with gaps of
            // .54. The count has to be even, or two wide rays would meet where the circle closes.
            var half = i % 2 == 0 ? .34f : .12f;
            builder.MoveTo(middle);
            builder.LineTo(Far(i - half));
            builder.LineTo(Far(i + half));
            builder.Close();
        }
        return builder.Detach();

        // Turns a position counted in rays into a point on the circle. Ray 0 points straight down,
        // since y grows downwards.
        SKPoint Far(float ray) => middle + new SKPoint(MathF.Sin(ray * MathF.Tau / Rays) * reach, MathF.Cos(ray * MathF.Tau / Rays) * reach);
    }
}
