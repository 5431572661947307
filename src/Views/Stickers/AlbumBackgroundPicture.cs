/*
 * Covers the whole surface with a vertical gradient and scatters faint stars over it in staggered
 * rows. All stars use one shared path around the origin, which is moved to each place.
 */
using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Stickers;

/// The background of the sticker album: an evening sky with rows of stars.
sealed record AlbumBackgroundPicture : WidgetSprite
{
    const float Step = 250;

    static readonly SKPath star = StarShape();

    public override bool IsOpaque => true;
    protected override float Reach => 0;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        using var sky = SKShader.CreateLinearGradient(default, new(0, size.Height),
            [(RgbColor)0x2B4F93, (RgbColor)0x3A7CCB, (RgbColor)0x2C5CB0, (RgbColor)0x24468C], [0, .12f, .5f, 1], SKShaderTileMode.Clamp);
        painter.Cover(sky);
        using var pale = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(22) };
        // Odd rows start at 125 instead of 0, half a step to the right. Both loops run up to one
        // step past the edge, so that stars cut off by it are drawn as well.
        for (var row = 0; row * Step < size.Height + Step; row++)
            for (var x = row % 2 * Step / 2; x < size.Width + Step; x += Step)
            {
                // Without saving and restoring, the translations would add up from star to star.
                painter.Canvas.Save();
                painter.Canvas.Translate(x, row * Step + 70);
                painter.Canvas.DrawPath(star, pale);
                painter.Canvas.Restore();
            }
    }

    /// <summary>
    /// Ten points, 36 degrees apart, alternate between the radii 68 and 32, which gives five tips.
    /// The cosine is negated because y grows downwards, so the first tip is at (0, -68).
    /// </summary>
    static SKPath StarShape()
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly([.. Enumerable.Range(0, 10).Select(point =>
        {
            var (sin, cos) = MathF.SinCos(point * MathF.PI / 5);
            var reach = point % 2 == 0 ? 68 : 32;
            return new SKPoint(sin * reach, -cos * reach);
        })], true);
        return builder.Detach();
    }
}
