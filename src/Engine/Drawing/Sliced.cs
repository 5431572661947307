using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// A picture of a size of its own in any other: its corners stay as they are, its edges and its middle stretch.
public sealed record Sliced(Still Picture, Edges Border, float BorderScale = 1) : Still
{
    public override float Margin => 0;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var own = Picture.OwnSize ?? size;
        using var whole = SKSurface.Create(new SKImageInfo((int)own.X, (int)own.Y));
        Picture.Draw(whole.Canvas, own);
        using var image = whole.Snapshot();
        var middle = SKRectI.Round(new(Border.Left, Border.Top, own.X - Border.Right, own.Y - Border.Bottom));
        canvas.Scale(BorderScale);
        canvas.DrawImageNinePatch(image, middle, SKRect.Create(size.X / BorderScale, size.Y / BorderScale), SKFilterMode.Linear);
    }
}
