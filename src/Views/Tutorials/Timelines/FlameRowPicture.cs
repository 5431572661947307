using System.Numerics;
using Engine.Drawing;
using Game.Art;
using SkiaSharp;

namespace Game.Tutorials.Timelines;

/// A row of different flames. The seed determines their shapes.
sealed record FlameRowPicture(RgbColor Fire, int Seed) : StaticSprite
{
    const float DrawnHeight = 56, DrawnWidth = 35, Foot = .3f, OutlineWidth = 1;

    public override float Margin => 0;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var (height, random, flame) = (size.Y * (1 - Foot), new Random(Seed), DrawingLibrary.Effect("flame").Recolored(_ => Fire));
        using var fire = new SKPaint { Color = Fire };
        canvas.DrawRect(0, height * .86f, size.X, size.Y, fire);
        for (float x = -random.Next(120), zoom; x < size.X + height / 2; x += DrawnWidth * zoom * .62f)
        {
            zoom = height / DrawnHeight * (.5f + .5f * random.NextSingle());
            canvas.Save();
            canvas.Translate(x, height);
            canvas.Scale(zoom * (random.Next(2) * 2 - 1), zoom);
            flame.Draw(canvas, OutlineWidth, OutlineWidth / 2);
            canvas.Restore();
        }
    }
}
