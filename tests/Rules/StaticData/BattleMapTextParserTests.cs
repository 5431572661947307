/*
 * Checks how battle maps are read from drawn text and which mistakes are told about them. Each
 * test passes a drawing to Read, which runs the parser on a map called glade and collects
 * complaints in the shared list of mistakes. Some tests look at the finished tiles and waves,
 * others at the exact messages. Whether tiles can be reached is judged by BattleMapsValidator,
 * which works on the map that the parser returns.
 */
using Game.Battles.Map;
using Xunit;

namespace Tests.StaticData;

public class BattleMapTextParserTests
{
    /// <summary>
    /// The parser adds to this list instead of throwing. It starts out empty for each case, because
    /// the test framework creates the class anew.
    /// </summary>
    readonly List<string> mistakes = [];

    [Fact]
    public void AMapIsWhatIsDrawn()
    {
        var map = Read("""
            e.#
            f^~
            spikes: 1,1
            ---
            ee
            21
            """);

        Assert.Empty(mistakes);
        // Rows are drawn from the top down while y counts from the bottom up, so the f in the
        // lower row stands at 0,0 and the e above it at 0,1. The second wave lies on top of the
        // first, which puts its lower row at y = 2.
        var tiles = map.TileList.ToDictionary(tile => tile.Position);
        Assert.Equal((3, 2, new GridPosition(0, 0)), (map.Waves[0].width, map.Waves[0].height, map.Waves[0].origin));
        Assert.Equal([new(0, 0)], map.Waves[0].friendsStartingPositions);
        Assert.Equal([new(0, 1)], map.Waves[0].enemiesStartingPositions);
        Assert.Equal((new(1, -2), new(1, 2)), (map.Waves[0].friendDragonPosition, map.Waves[0].enemyDragonPosition));
        Assert.Equal([new(0, 3), new(1, 3)], map.Waves[1].enemiesStartingPositions);
        // Digits give the order of the starting places: 1 is drawn at 1,2 and comes first,
        // although 2 stands to the left of it.
        Assert.Equal([new(1, 2), new(0, 2)], map.Waves[1].friendsStartingPositions);

        Assert.Equal(1, tiles[new(1, 0)].Elevation);
        Assert.Equal(BattleTileObjectType.Spikes, tiles[new(1, 1)].TileConfig.TileObjectType);
        Assert.True(tiles[new(2, 0)].TileConfig.DoesStopMovement);
        Assert.True(tiles[new(2, 1)].TileConfig is { doesBlockSight: true, canBeOccupied: false });
        // This tile lies below the drawing. It exists all the same, but nobody can stand on it,
        // and the last assertion shows that no way leads there.
        Assert.False(tiles[new(1, -1)].TileConfig.canBeOccupied);

        Assert.True(tiles[new(0, 1)].CanConnectByGeneralDirection(tiles[new(0, 2)]));
        Assert.False(tiles[new(1, 1)].CanConnectByGeneralDirection(tiles[new(2, 1)]));
        Assert.False(tiles[new(1, 0)].CanConnectByGeneralDirection(tiles[new(1, -1)]));
    }

    [Theory]
    [InlineData("..\n.", "maps/glade.txt: wave 1: the rows must be equally long")]
    [InlineData("..\n.x", "maps/glade.txt: wave 1: unknown sign 'x'")]
    [InlineData("..\nlava: 0,0", "maps/glade.txt: wave 1: there is no tile object \"lava\"")]
    [InlineData("..\nspikes: 0,4", "maps/glade.txt: wave 1: \"spikes\" lies outside")]
    [InlineData("..\nspikes: 0", "maps/glade.txt: wave 1: \"spikes: 0\" is no name with its tiles, such as \"spikes: 2,3 4,3\"")]
    [InlineData(".. 0", "maps/glade.txt: wave 1: \"0\" must be one digit for each tile of its row")]
    [InlineData("=. 02", "maps/glade.txt: wave 1: the stairs at 0,0 lead to no tile that is one higher")]
    public void AMistakeIsTold(string text, string mistake)
    {
        Read(text);
        Assert.Equal([mistake], mistakes);
    }

    /// <summary>
    /// Heights follow each row after a space. In "e. 11" over "1. 00" the friends at 0,0 stand
    /// below a cliff and reach neither 0,1 nor 1,1, while stairs at 1,0 open the way. Stairs lead
    /// up to one side: at 0,1 they serve the start at 0,2 but not 0,0. In the example with two
    /// walls, each wave's open border tile faces a wall of the other.
    /// </summary>
    [Theory]
    [InlineData("e=.\n1.^", "wave 1: the stairs at 1,1 lead to no tile that is one higher", "wave 1: nobody can walk to 2,0")]
    [InlineData("e. 11\n1. 00", "wave 1: nobody can walk to 0,1 1,1")]
    [InlineData("e. 11\n1= 00")]
    [InlineData("e=. 211\n1.= 000")]
    [InlineData("1. 11\n=e 00\n.. 11", "wave 1: nobody can walk to 0,0 1,0")]
    [InlineData("e.\noo\n1.", "wave 1: nobody can walk to 0,2 1,2")]
    [InlineData("e.\noH\n1.")]
    [InlineData("1He", "wave 1: nobody can walk to 1,0 2,0")]
    [InlineData("#e\n1.\n---\ne.\n1#", "wave 1: no way leads on to the next wave")]
    [InlineData("e. 11\n1= 00\n---\ne.\n1.")]
    public void CliffsAndWaterAreCrossedOnlyByStairsAndBridges(string text, params string[] told)
    {
        var map = Read(text);
        // The parser's mistakes come before the validator's, and the order counts. A row without
        // messages demands that both find nothing.
        Assert.Equal(told.Select(mistake => $"maps/glade.txt: {mistake}"), mistakes.Concat(BattleMapsValidator.Mistakes("glade", map)));
    }

    [Fact]
    public void NobodyIsSummonedIntoANarrowPassAndWaterHidesNothing()
    {
        var row = Read("oH.=.. 000011\nno spawning: 5,0").TileList.Where(tile => tile.Position.Y == 0).Select(tile => tile.TileConfig).ToArray();
        // The bridge, the stairs and the tile named under "no spawning" block it. Water doesn't
        // carry the mark, but can't be occupied anyway.
        Assert.Equal([false, true, false, true, false, true], row.Select(tile => tile.doesBlockSpawning));
        Assert.True(row[0] is { canBeOccupied: false, doesBlockSight: false });
    }

    [Fact]
    public void NobodyStartsWhereSomebodyElseDoes()
    {
        Read("e.\n..\nfriend dragon: 0,0");
        // The dragon is placed at 0,0, yet the clash is told for 0,1, where the e stands, so a
        // dragon claims more than the tile it is placed by.
        Assert.StartsWith("glade: Wave 1: spawn tile (0, 1) is claimed by both 'enemy' and 'friend dragon'.", Assert.Single(mistakes));
    }

    /// <summary>
    /// Only these four objects are known, which is why "lava" is a mistake above. The signs for
    /// stairs and bridges rely on them, and the mud's doesStopMovement shows up in the tile drawn
    /// as ~.
    /// </summary>
    BattleMapData Read(string text) => new BattleMapTextParser("glade", new Dictionary<string, BattleTileObjectConfig>
    {
        ["mud"] = new() { tileObjectType = BattleTileObjectType.Mud, doesStopMovement = true },
        ["spikes"] = new() { tileObjectType = BattleTileObjectType.Spikes },
        ["stairs"] = new() { tileObjectType = BattleTileObjectType.Ascender },
        ["bridge"] = new() { tileObjectType = BattleTileObjectType.Bridge },
    }, mistakes).Read(text);
}
