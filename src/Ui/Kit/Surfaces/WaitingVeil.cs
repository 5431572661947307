using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Over what is still on its way.
sealed record WaitingVeil : Surface
{
    protected override void Draw(Pen pen, SKSize size) => pen.Fill(new RoundBox(size, 24), Tone.Ink.Alpha(.5));
}
