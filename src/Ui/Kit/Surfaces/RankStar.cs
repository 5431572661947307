using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A star, for example of a character's rank, in the given colour. If it isn't earned yet, only its place is visible.
sealed record RankStar(RgbColor Tone, bool IsEarned = true) : WidgetSprite
{
    public static readonly RgbColor Ascended = 0xE05CFF;

    /// Draws a star on a layer of its own, so that the colour is only applied to the star.
    public static void Draw(SurfacePainter painter, SKPoint middle, float size, RgbColor color, bool isEarned)
    {
        using var layer = new SKPaint { Color = SKColors.White.WithAlpha((byte)(isEarned ? 255 : 90)) };
        using var tintPaint = new SKPaint { Color = color, BlendMode = SKBlendMode.Color };
        using var cut = new SKPaint { BlendMode = SKBlendMode.DstIn };
        painter.Canvas.SaveLayer(layer);
        painter.Icon("star", middle.X, middle.Y, size);
        painter.Canvas.DrawPaint(tintPaint);
        painter.Canvas.SaveLayer(cut);
        painter.Icon("star", middle.X, middle.Y, size);
        painter.Canvas.Restore();
        if (color == Ascended) painter.Icon("star-core", middle.X, middle.Y, size);
        painter.Canvas.Restore();
    }

    protected override void Draw(SurfacePainter painter, SKSize size) => Draw(painter, new(size.Width / 2, size.Height / 2), size.Width, Tone, IsEarned);
}
