using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// The silhouette of a sprite in one colour: wider for an outline, or moved down for a shadow.
public sealed record SilhouetteSprite(StaticSprite Picture, SKColor Color, float Width, float Drop = 0) : StaticSprite
{
    public override float Margin => Picture.Margin + Width + Math.Abs(Drop);
    public override Vector2? OwnSize => Picture.OwnSize;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        using var wider = SKImageFilter.CreateDilate(Width, Width);
        using var shape = SKImageFilter.CreateDropShadowOnly(0, Drop, 0, 0, Color, wider);
        using var paint = new SKPaint { ImageFilter = shape };
        var before = canvas.SaveLayer(paint);
        Picture.Draw(canvas, size);
        canvas.RestoreToCount(before);
        Picture.Draw(canvas, size);
    }
}
