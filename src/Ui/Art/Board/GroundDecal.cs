using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Art.Board;

/// What lies flat on a tile, or on the open land beside the boards.
public sealed record GroundDecal(string Name) : StaticSprite
{
    /// They are drawn for tiles of this size.
    internal const float DrawnWidth = 100, DrawnHeight = 92;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.Scale(size.X / DrawnWidth, size.Y / DrawnHeight);
        DrawingLibrary.Ground(Name).DrawColours(canvas, ink: 0);
    }
}
