using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Arena;

/// Goes on below a landscape for as long as there is something to scroll.
sealed record PlainGround(Tone Tone) : Surface
{
    public override bool IsOpaque => true;
    protected override float Reach => 0;

    protected override void Draw(Pen pen, SKSize size) => pen.Canvas.DrawColor(Tone);
}
