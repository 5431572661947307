using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The crown of the game's name, on the purple of its frames.
public sealed record GameIcon : Surface
{
    protected override void Draw(Pen pen, SKSize size)
    {
        pen.Fill(new RoundBox(size, size.Width * .22f), new Gradient([(Tone)0x8E5FD8, (Tone)0x3D2B63]));
        pen.Icon("crown", size.Width / 2, size.Height / 2, size.Width * .84f);
    }
}
