using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Battles.Board;

/// Draws the animated highlights separately, so that the rest of the ground needs no redrawing.
public sealed class PulsingHighlightsGraphic(BoardGround ground) : Graphic
{
    public override void Draw(SKCanvas canvas, Vector2 size) => ground.DrawPulsingHighlights(canvas);
}
