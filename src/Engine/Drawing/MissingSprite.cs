using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// A placeholder for a sprite that couldn't be drawn, with its name.
sealed record MissingSprite(string Name) : StaticSprite
{
    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        using var paint = new SKPaint { Color = SKColors.Magenta };
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
        using var font = new SKFont(SKTypeface.Default, 14);
        paint.Color = SKColors.White;
        canvas.DrawText(Name, 4, size.Y / 2, SKTextAlign.Left, font, paint);
    }
}
