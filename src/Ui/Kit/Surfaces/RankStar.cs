using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A star of the metal that a tier has; one that is still to come is only its place.
sealed record RankStar(Tone Tone, bool IsEarned = true) : Surface
{
    protected override void Draw(Pen pen, SKSize size)
    {
        using var filter = SKColorFilter.CreateBlendMode(Tone, SKBlendMode.Color);
        using var paint = new SKPaint { ColorFilter = filter, Color = SKColors.White.WithAlpha((byte)(IsEarned ? 255 : 90)) };
        pen.Canvas.SaveLayer(paint);
        pen.Icon("star", size.Width / 2, size.Height / 2, size.Width);
        pen.Canvas.Restore();
    }
}
