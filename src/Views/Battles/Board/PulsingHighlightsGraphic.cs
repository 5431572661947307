using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Battles.Board;

/// What moves on the ground, so that all else of it can lie still.
public sealed class PulsingHighlightsGraphic(BoardGround ground) : Graphic
{
    public override void Draw(SKCanvas canvas, Vector2 size) => ground.DrawPulsingHighlights(canvas);
}
