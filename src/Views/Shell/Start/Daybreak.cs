using System.Numerics;
using Engine.Drawing;
using Game.Art.Landscapes;
using SkiaSharp;

namespace Game.Shell.Start;

/// The sky of the first picture. As a landscape it would have to wait for the reader of their files, which is slow to start.
sealed record Daybreak : Still
{
    static readonly Veil sky = new(Top: 0, Bottom: 1600, [0x3B2A86, 0x7A4BB0, 0xE8709A, 0xFFB46A, 0xFFE9A8], Stops: [0, .2f, .42f, .56f, .68f], Opacities: null);

    public override float Margin => 0;
    public override bool IsOpaque => true;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.Scale((size.X - 2 * Wing(size.X)) / Landscape.DrawnWidth);
        sky.Draw(canvas);
    }
}
