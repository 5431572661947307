using System.Numerics;
using Game.Battles.Map;

namespace Game.Battles.Board;

/// Converts the tiles of the rules into positions in the scene. Tile (0, 0) has its lower left corner at the origin, and north is up. Each wave has its own
/// board, with some land between them.
public sealed class BoardLayout(BattleMapData map)
{
    public static readonly Vector2 TileSize = new(112, 104);

    /// The height at which a tile of the battle's board is drawn above the ground, for each level of its elevation.
    public const float Lift = 25;
    const float Foot = 29, NearEdge = 20, Outside = 190, SizeBelow = .65f;
    const int RowsBetweenWaves = 5, RowsOutside = 2;
    static readonly Vector2 friendsRock = new(133, -148), enemiesRock = new(-133, 50), friendsRockAside = new(-145, 30), enemiesRockAside = new(-145, -300);

    readonly Dictionary<GridPosition, BattleMapTileData> tiles = map.TileList
        .Where(tile => map.Waves.Any(wave => BoundsOf(wave).Contains(tile.Position))).ToDictionary(tile => tile.Position);

    public BattleMapData Map => map;

    /// The visible tiles of the battle map, ordered from back to front.
    public IEnumerable<BattleMapTileData> Tiles => tiles.Values.OrderBy(tile => (-tile.Position.Y, tile.Position.X));

    /// The position outside of the board where the party enters the map. Exit is the one where the party leaves it.
    public Vector2 Entrance => Feet(map.EntryPoint) - new Vector2(0, Outside);
    public Vector2 Exit => Feet(map.ExitPoint) + new Vector2(0, Outside);

    /// The lower left corners of the steps on which the party enters the map, runs from one wave's board to the next and leaves.
    public IEnumerable<Vector2> Steps =>
    [
        .. map.ShouldAnimateExit ? StepsBehind(map.ExitPoint, RowsOutside) : [],
        .. Enumerable.Range(1, map.Waves.Count - 1).SelectMany(wave => StepsBehind(RoadTo(wave).From, RowsBetweenWaves)),
        .. map.ShouldAnimateEntry ? StepsBehind(map.EntryPoint, -RowsOutside) : [],
    ];

    /// The tiles that the road to this wave connects: the free ones nearest to the middle.
    public (GridPosition From, GridPosition To) RoadTo(int wave)
    {
        var (last, next) = (map.Waves[wave - 1], map.Waves[wave]);
        return Enumerable.Range(last.origin.X, last.width)
            .OrderBy(x => Math.Abs(x - last.origin.X - (last.width - 1) / 2f))
            .Select(x => (From: new GridPosition(x, last.origin.Y + last.height - 1), To: new GridPosition(x, next.origin.Y)))
            .MaxBy(ends => IsFree(ends.From) && IsFree(ends.To));

        bool IsFree(GridPosition tile) => tiles.GetValueOrDefault(tile)?.TileConfig.canBeOccupied == true;
    }

    /// The drawing order of objects at this height: those in front are drawn later. Odd numbers are free for objects directly behind or in front of them.
    public static int SortingOrderAt(float y) => -2 * (int)MathF.Floor((y - NearEdge) / TileSize.Y);

    /// The lower left corner of a tile, without its elevation.
    public Vector2 Corner(GridPosition tile) => new Vector2(tile.X, tile.Y + RowsBetweenWaves * WaveOf(tile)) * TileSize;

    public float LiftOf(GridPosition tile) => Lift * (tiles.GetValueOrDefault(tile)?.Elevation ?? 0);
    public Vector2 Middle(GridPosition tile) => Corner(tile) + TileSize / 2 + new Vector2(0, LiftOf(tile));
    public Vector2 Feet(GridPosition tile) => Corner(tile) + new Vector2(TileSize.X / 2, Foot + LiftOf(tile));

    /// True if the neighbouring tile on this side is lower and not connected by stairs.
    public bool HasDropAt(BattleMapTileData tile, TileDirection side) =>
        tiles.TryGetValue(TileUtils.GetNeighbourPosition(tile.Position, side), out var below)
        && below.Elevation < tile.Elevation && WaveOf(below.Position) == WaveOf(tile.Position) && !tile.TileConfig.CanConnect(side);

    /// The direction in which stairs lead up.
    public Vector2 Upwards(BattleMapTileData stairs)
    {
        var top = TileUtils.ALL_TILE_DIRECTIONS.Where(stairs.TileConfig.CanConnect)
            .Select(direction => TileUtils.GetNeighbourPosition(stairs.Position, direction))
            .Where(tile => WaveOf(tile) == WaveOf(stairs.Position)).MaxBy(LiftOf);
        return new(top.X - stairs.Position.X, top.Y - stairs.Position.Y);
    }

    public (Vector2 Min, Vector2 Max) AreaOf(BattleMapWaveData wave)
        => (Corner(wave.origin), Corner(wave.origin) + new Vector2(wave.width, wave.height) * TileSize);

    /// True if dragons are at the left of the board instead of above and below it.
    public bool HasRocksBeside { get; set; }

    /// The position of a dragon beside the board. Independent of its tile in the rules.
    public Vector2 Rock(BattleMapWaveData wave, bool isEnemy)
    {
        var (min, max) = AreaOf(wave);
        if (HasRocksBeside) return RocksBeside(min, max)[isEnemy ? 1 : 0];
        return isEnemy ? max + enemiesRock : min + friendsRock;
    }

    /// The scale of dragons. Smaller below the board, where they would hide its lowest row.
    public float DragonSize => HasRocksBeside ? 1 : SizeBelow;

    public static Vector2[] RocksBeside(Vector2 min, Vector2 max) => [min + friendsRockAside, new Vector2(min.X, max.Y) + enemiesRockAside];

    /// The tile at a position of the battle map. Elevated tiles cover part of those behind them. Positions between the boards of two waves return a tile
    /// outside of the map.
    public GridPosition TileAt(Vector2 place)
    {
        var (level, nearer) = (LevelTileAt(place), LevelTileAt(place - new Vector2(0, TileSize.Y)));
        return tiles.ContainsKey(nearer) && place.Y < Corner(nearer).Y + TileSize.Y + LiftOf(nearer) ? nearer : level;
    }

    /// The lower left corners of the positions behind a tile, or in front of it if the number of rows is negative.
    IEnumerable<Vector2> StepsBehind(GridPosition tile, int rows)
        => Enumerable.Range(1, Math.Abs(rows)).Select(row => Corner(tile) + new Vector2(0, Math.Sign(rows) * row * TileSize.Y));

    GridPosition LevelTileAt(Vector2 place)
    {
        var (column, row) = ((int)MathF.Floor(place.X / TileSize.X), (int)MathF.Floor(place.Y / TileSize.Y));
        for (var wave = 0; wave < map.Waves.Count; wave++)
            if (new GridPosition(column, row - wave * RowsBetweenWaves) is var tile && WaveOf(tile) == wave) return tile;
        return new(-1, row);
    }

    public int WaveOf(GridPosition tile)
    {
        var wave = map.Waves.Count - 1;
        while (wave > 0 && tile.Y < map.Waves[wave].origin.Y) wave--;
        return wave;
    }

    static Bounds2Int BoundsOf(BattleMapWaveData wave) => new(wave.origin, new(wave.width, wave.height));
}
