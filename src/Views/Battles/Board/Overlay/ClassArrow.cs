/*
 * Draws one arrow outline, fitted to the painted width, with its direction chosen by IsUp.
 */
using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Battles.Board.Overlay;

/// Up where the actor's class beats that of the target.
sealed record ClassArrow(Tone Tone, bool IsUp) : Surface
{
    const float DrawnSize = 24;
    static readonly Outline up = Outline.Data("M0 -11L11 1L4.5 1L4.5 11L-4.5 11L-4.5 1L-11 1Z");

    protected override float Reach => 6;

    protected override void Draw(Pen pen, SKSize size)
    {
        var zoom = size.Width / DrawnSize;
        // The negative y zoom flips the arrow about 0,0, so it has to precede the move to the
        // centre.
        var arrow = up.Scale(zoom, IsUp ? zoom : -zoom).Move(size.Width / 2, size.Height / 2);
        pen.Canvas.Line(arrow, 9, Tone.Ink);
        pen.Canvas.Fill(arrow, Tone.Light(.3), Tone);
    }
}
