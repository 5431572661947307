/*
 * Paints every kind of ground as a row of five hexagonal tiles on the sea, saves the picture and
 * checks only that no errors were reported.
 */
using Engine.Building;
using Engine.Platform;
using Game.Art;
using Game.Art.Island;
using Game.Kit;
using Xunit;

namespace Tests.Art;

public class IslandTests
{
    /// For people to look at.
    [Fact]
    public void Tiles_and_things_make_an_island()
    {
        var game = new Headless();
        game.Scene.Root.Landscape("sea");
        var (grounds, uses) = (HexGround.All.Keys.ToArray(), Enum.GetValues<HexUse>());
        for (var row = 0; row < grounds.Length; row++)
            for (var column = 0; column < 5; column++)
            {
                // Adding row and column shifts the uses by one in each row, so neighbours differ.
                var tile = game.Scene.Root.Paint(new HexTile(grounds[row], uses[(row + column) % uses.Length]));
                // Odd rows move half a tile left: column 0 lies at x = -202 in row 0 and at
                // -259.75 in row 1.
                tile.Center(116, 107, x: (column - 2 - row % 2 * .5f) * 115.5f + 29, y: (2 - row) * 80);
                if (column == 0) tile.Prop("pine", zoom: .5f).Move(y: 40);
                if (uses[(row + column) % uses.Length] == HexUse.Taken) tile.Icon("tick", 37);
            }
        game.Run(seconds: .1);
        using var picture = game.Picture();
        Picture.Save(picture, "Island");
        Assert.Empty(game.Errors);
    }
}
