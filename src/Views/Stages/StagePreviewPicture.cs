/*
 * Draws a landscape and lays a checkerboard in perspective on its ground. The order of drawing
 * matters: first the layers that are not placed props, then the tiles, and last the props, so that
 * they stand on the board.
 */
using System.Numerics;
using Engine.Drawing;
using Game.Art;
using Game.Art.Board;
using Game.Art.Landscapes;
using Game.Battles.Board;
using SkiaSharp;

namespace Game.Stages;

/// A preview of a battle's board, seen from its lower edge.
sealed record StagePreviewPicture(Scenery Scenery) : StaticSprite
{
    const float Middle = LandscapePicture.DrawnWidth / 2, Horizon = 172, FirstRow = 22, RowGrowth = 1.32f;

    /// The width of a board tile at the horizon of the stage's preview, and its increase per unit of distance below it.
    const float FarWidth = 72, Widening = .34f;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        // From here on the width is LandscapePicture.DrawnWidth units at any size, so the height
        // passed as bottom must be converted by the same factor.
        canvas.Scale(size.X / LandscapePicture.DrawnWidth);
        var layers = Scenery.Landscape.ReadLayers();
        foreach (var layer in layers.Where(layer => layer is not PlacedProp)) layer.Draw(canvas);
        DrawTiles(canvas, Terrain.All[Scenery.Terrain], bottom: size.Y * LandscapePicture.DrawnWidth / size.X);
        foreach (var prop in layers.OfType<PlacedProp>()) prop.Draw(canvas);
    }

    static void DrawTiles(SKCanvas canvas, Terrain terrain, float bottom)
    {
        // Counted at the horizon, where tiles are narrowest; the rows below are wider, so the same
        // count covers them too.
        const int ColumnsToEachSide = (int)(Middle / FarWidth) + 1;
        // Rows grow by RowGrowth: the first reaches from 172 to 194, the second is 29.04 deep and
        // ends at 223.04.
        var (far, depth) = (Horizon, FirstRow);
        for (var row = 0; far < bottom; row++, far += depth, depth *= RowGrowth)
            for (var column = -ColumnsToEachSide; column < ColumnsToEachSide; column++)
            {
                var tile = VectorPath.Blob($"{Corner(column, far)} {Corner(column + 1, far)} {Corner(column + 1, far + depth)} {Corner(column, far + depth)}");
                var top = (row + column) % 2 == 0 ? terrain.Top : terrain.OtherTop;
                canvas.Fill(tile, top, top);
                canvas.Line(tile, 2, terrain.Side.Alpha(.6));
            }
        new GradientLayer(Horizon, Horizon + 90, [terrain.Earth, terrain.Earth], [0, 1], [.6f, 0]).Draw(canvas);

        // At y 272 a tile is 72 + 100 * .34 = 106 wide. The invariant culture keeps the decimal
        // point, since a comma separates x from y.
        static string Corner(int column, float y) => FormattableString.Invariant($"{Middle + column * (FarWidth + (y - Horizon) * Widening):0.#},{y:0.#}!");
    }
}
