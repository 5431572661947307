using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A star, for example of a character's rank, in the given colour. If it isn't earned yet, only its place is visible.
sealed record RankStar(RgbColor Tone, bool IsEarned = true) : WidgetSprite
{
    public static readonly RgbColor Ascended = 0xE05CFF;

    /// Draws a star on a layer of its own, so that the colour is only applied to the star.
    public static void Draw(SurfacePainter pen, SKPoint middle, float size, RgbColor color, bool isEarned)
    {
        using var layer = new SKPaint { Color = SKColors.White.WithAlpha((byte)(isEarned ? 255 : 90)) };
        using var tintPaint = new SKPaint { Color = color, BlendMode = SKBlendMode.Color };
        using var cut = new SKPaint { BlendMode = SKBlendMode.DstIn };
        pen.Canvas.SaveLayer(layer);
        pen.Icon("star", middle.X, middle.Y, size);
        pen.Canvas.DrawPaint(tintPaint);
        pen.Canvas.SaveLayer(cut);
        pen.Icon("star", middle.X, middle.Y, size);
        pen.Canvas.Restore();
        pen.Canvas.Restore();
    }

    protected override void Draw(SurfacePainter pen, SKSize size) => Draw(pen, new(size.Width / 2, size.Height / 2), size.Width, Tone, IsEarned);
}
