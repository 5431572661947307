/*
 * Fills the canvas with one colour up to its clip, and therefore reports itself as opaque.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Goes on below a landscape.
sealed record PlainGround(Tone Tone) : Surface
{
    public override bool IsOpaque => true;
    protected override float Reach => 0;

    protected override void Draw(Pen pen, SKSize size) => pen.Canvas.DrawColor(Tone);
}
