using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Art.Board;

/// A flat drawing on a tile, or on the ground beside the board.
public sealed record GroundDecal(string Name) : StaticSprite
{
    /// The size of a tile for which the drawings on the ground are made. They are scaled to the displayed size.
    internal const float DrawnWidth = 100, DrawnHeight = 92;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.Scale(size.X / DrawnWidth, size.Y / DrawnHeight);
        DrawingLibrary.Ground(Name).DrawColours(canvas, outlineWidth: 0);
    }
}
