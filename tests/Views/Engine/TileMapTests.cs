/*
 * Checks that a tile map finds the cell at a point and draws overlapping tiles in the right order.
 * The first test goes from cells to places and back. The second sets tiles, renders the scene and
 * compares the colours of three pixels, before and after a tile is removed.
 */
using System.Numerics;
using Engine.Building;
using Engine.Drawing;
using Engine.Platform;
using Engine.Tiles;
using SkiaSharp;
using Xunit;

namespace Tests.Engine;

public class TileMapTests
{
    readonly HeadlessHost game = new();

    [Theory, InlineData(false), InlineData(true)]
    public void A_point_in_a_tile_finds_it(bool isStaggered)
    {
        var map = game.Scene.Root.Child("Map").Center(0, 0, x: 13, y: -7).Add(new TileMap(new(115, 80)) { IsStaggered = isStaggered });
        map.Object.Scale = new(.5f);
        // Half a tile at this scale is 28.75 by 20, so the offsets of up to 27 and 18 stay just
        // inside it.
        for (var x = -3; x < 4; x++)
            for (var y = -3; y < 4; y++)
                foreach (var (right, up) in ((float, float)[])[(0, 0), (27, 0), (-27, 0), (12, 18), (-12, -18)])
                    Assert.Equal(new Cell(x, y), map.CellAt(map.PlaceOf((x, y)) + new Vector2(right, up)));
    }

    [Fact]
    public void Nearer_rows_and_higher_layers_cover_the_others()
    {
        var map = game.Scene.Root.Child("Map").Center(0, 0).Add(new TileMap(new(100, 100)));
        // Blue is set before red and lime after it, so drawing in the order of insertion would
        // fail at two of the three pixels.
        map[new(-1, -1, 1)] = new Plain(SKColors.Blue);
        map[(-1, -1)] = new Plain(SKColors.Red);
        map[(-1, 0)] = new Plain(SKColors.Lime);
        Assert.Equal([SKColors.Blue, SKColors.Red, SKColors.Lime], Colors());
        map[new(-1, -1, 1)] = null;
        Assert.Equal([SKColors.Red, SKColors.Red, SKColors.Lime], Colors());

        SKColor[] Colors()
        {
            using var picture = game.Picture();
            // With the map's origin at pixel (360, 800), cell (-1, -1) covers heights 800 to 900
            // and cell (-1, 0) covers 700 to 800. Pixel 790 is in the upper cell, but the red tile
            // reaches up to 770 and must hide the lime one there.
            return [picture.GetPixel(310, 850), picture.GetPixel(310, 790), picture.GetPixel(310, 730)];
        }
    }

    /// A tile that overlaps the one above it, except in the highest layer.
    sealed record Plain(SKColor Color) : StaticSprite, ITile
    {
        /// <summary>
        /// A height of 130, moved up by 15, keeps the lower edge on that of the cell and lets 30
        /// stick out at the top.
        /// </summary>
        public TileLook Look(Cell cell) => new(this, new(100, cell.Z > 0 ? 100 : 130), new(0, cell.Z > 0 ? 0 : 15));

        public override void Draw(SKCanvas canvas, Vector2 size) => canvas.DrawColor(Color);
    }
}
