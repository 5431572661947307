using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Art.Board;

/// A flat drawing on a tile, or on the ground beside the board.
public sealed record GroundDecal(string Name) : StaticSprite
{
    /// The size of the tiles for which the drawings are made.
    internal const float DrawnWidth = 100, DrawnHeight = 92;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.Scale(size.X / DrawnWidth, size.Y / DrawnHeight);
        DrawingLibrary.Ground(Name).DrawColours(canvas, outlineWidth: 0);
    }
}
