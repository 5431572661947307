/*
 * Paints the chat's backdrop as a gradient with a staggered grid of faint stars, which are
 * gathered in one path and drawn in a single call.
 */
using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Chat;

/// The background of the chat: a night sky with pale stars.
sealed record ChatBackground : WidgetSprite
{
    const float Column = 240, Line = 270, Radius = 44, Hollow = 20;

    public override bool IsOpaque => true;
    protected override float Reach => 0;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        using var sky = new Gradient([(RgbColor)0x6B55A4, (RgbColor)0x4B3778, (RgbColor)0x35245A], [0, .3f, 1]).ToShader(SKRect.Create(size));
        painter.Cover(sky);
        using var stars = new SKPathBuilder();
        // Both loops run one Radius beyond the size, so stars cut off by the edge are drawn too.
        // Odd rows are shifted by half a column, 120.
        for (var y = 0; y * Line < size.Height + Radius; y++)
            for (var x = 0; x * Column < size.Width + Radius; x++) stars.AddPoly(Star(x * Column + y % 2 * Column / 2, y * Line + 110), true);
        using var path = stars.Detach();
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(18) };
        painter.Canvas.DrawPath(path, paint);
    }

    static SKPoint[] Star(float x, float y) => [.. Enumerable.Range(0, 10).Select(corner =>
    {
        // Ten corners, 36 degrees apart, run clockwise from the top and alternate between 44 and
        // 20 from the centre; corner 0 is at (x, y - 44).
        var (sin, cos) = MathF.SinCos(corner * MathF.PI / 5);
        var reach = corner % 2 == 0 ? Radius : Hollow;
        return new SKPoint(x + reach * sin, y - reach * cos);
    })];
}
