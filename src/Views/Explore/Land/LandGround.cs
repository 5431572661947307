/*
 * Draws the ground as a grid of square pieces, choosing them from the clip bounds of the canvas on
 * each Draw. The pieces in view and a ring of one around them are prepared first, then those in
 * view are drawn. Piece keeps one instance per column and row, which both loops share.
 */
using System.Numerics;
using Engine.Drawing;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.Explore.Land;

/// Shows the pieces of the ground that are in sight, and has those around them drawn ahead.
public sealed class LandGround : Graphic
{
    const float Side = GroundPiece.Side * LandLayout.Tile;

    [Inject] readonly ExploreMapObject map = null!;
    readonly Dictionary<(int, int), GroundPiece> pieces = [];

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.Translate(size.X / 2, size.Y / 2);                 // to the corner of the land, around which it lies
        var seen = canvas.LocalClipBounds;
        var (left, right) = ((int)MathF.Floor(seen.Left / Side), (int)MathF.Floor(seen.Right / Side));
        // Rows count upwards while the canvas's y points down, so the signs are swapped: the
        // smallest y gives the highest row.
        var (top, bottom) = ((int)MathF.Floor(-seen.Top / Side), (int)MathF.Floor(-seen.Bottom / Side));
        for (var row = bottom - 1; row <= top + 1; row++)
            for (var column = left - 1; column <= right + 1; column++) Pictures.Prepare(Piece(column, row), new(Side));
        for (var row = bottom; row <= top; row++)
            for (var column = left; column <= right; column++)
            {
                // A piece is drawn from its upper edge, which for row 0 lies at -Side. The
                // opposite shift below restores the origin for the next piece.
                canvas.Translate(column * Side, -(row + 1) * Side);
                Pictures.Draw(canvas, Piece(column, row), new(Side));
                canvas.Translate(-column * Side, (row + 1) * Side);
            }
    }

    GroundPiece Piece(int column, int row) =>
        pieces.TryGetValue((column, row), out var known) ? known : pieces[(column, row)] = new(map.Zone.Name, map.Zone.Ground, column, row);
}
