using System.Numerics;
using Engine.Drawing;
using Game.Art;
using SkiaSharp;

namespace Game.Tutorials.Timelines;

/// A row of different flames. The seed determines their shapes. They have no outlines and pale cores, since a wall of them that passes the whole screen
/// must not flicker.
sealed record FlameRowPicture(RgbColor Fire, int Seed) : StaticSprite
{
    const float DrawnHeight = 56, DrawnWidth = 35, Foot = .3f, Paleness = .7f;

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
            flame.DrawColours(canvas, outlineWidth: 0);
            canvas.Restore();
        }
        canvas.DrawColor(Fire.Alpha(Paleness), SKBlendMode.SrcATop);
    }
}
