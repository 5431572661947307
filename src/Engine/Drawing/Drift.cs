using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// Fills its rectangle with copies of a picture that pass by without end, as water does.
public sealed class Drift(Still picture, Vector2 pictureSize) : Graphic
{
    /// In units a second; y upwards.
    public Vector2 Pace { get; set; }

    protected internal override bool UsesLight => true;

    public override void Prepare(Vector2 size) => Pictures.Prepare(picture, pictureSize);

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.ClipRect(SKRect.Create(size.X, size.Y));
        for (var y = Start(-Pace.Y, pictureSize.Y); y < size.Y; y += pictureSize.Y)
            for (var x = Start(Pace.X, pictureSize.X); x < size.X; x += pictureSize.X)
            {
                canvas.Translate(x, y);
                Pictures.Draw(canvas, picture, pictureSize, Light);
                canvas.Translate(-x, -y);
            }
    }

    float Start(float pace, float length) => (float)(pace * Loop.Time % length) - (pace > 0 ? length : 0);
}
