using System.Numerics;
using Game.Battles.Map;

namespace Game.Battles.Board;

/// The only one who knows where the tiles of the rules lie on the field: north is up, tile (0, 0) has its lower left corner in the
/// origin. Each wave is a board of its own, with open land before the next one.
public sealed class BoardLayout(BattleMapData map)
{
    public static readonly Vector2 TileSize = new(112, 104);

    /// Of each level of elevation.
    public const float Lift = 25;
    const float Foot = 29, NearEdge = 20, Outside = 190, SizeBelow = .65f;
    const int RowsBetweenWaves = 5;
    static readonly Vector2 friendsRock = new(133, -148), enemiesRock = new(-133, 50), friendsRockAside = new(-145, 30), enemiesRockAside = new(-145, -300);

    readonly Dictionary<GridPosition, BattleMapTileData> tiles = map.TileList
        .Where(tile => map.Waves.Any(wave => BoundsOf(wave).Contains(tile.Position))).ToDictionary(tile => tile.Position);

    public BattleMapData Map => map;

    /// Those that are seen, from far to near.
    public IEnumerable<BattleMapTileData> Tiles => tiles.Values.OrderBy(tile => (-tile.Position.Y, tile.Position.X));

    /// Where the party stands before it walks in, and after it has left.
    public Vector2 Entrance => Feet(map.EntryPoint) - new Vector2(0, Outside);
    public Vector2 Exit => Feet(map.ExitPoint) + new Vector2(0, Outside);

    /// Figures and things are drawn in this order, the nearer ones later. The odd numbers are free for what lies under or before them.
    public static int SortingOrderAt(float y) => -2 * (int)MathF.Floor((y - NearEdge) / TileSize.Y);

    /// The lower left one, on level ground.
    public Vector2 Corner(GridPosition tile) => new Vector2(tile.X, tile.Y + RowsBetweenWaves * WaveOf(tile)) * TileSize;

    public float LiftOf(GridPosition tile) => Lift * (tiles.GetValueOrDefault(tile)?.Elevation ?? 0);
    public Vector2 Middle(GridPosition tile) => Corner(tile) + TileSize / 2 + new Vector2(0, LiftOf(tile));
    public Vector2 Feet(GridPosition tile) => Corner(tile) + new Vector2(TileSize.X / 2, Foot + LiftOf(tile));

    /// To a lower tile of the same board, without stairs.
    public bool HasDropAt(BattleMapTileData tile, TileDirection side) =>
        tiles.TryGetValue(TileUtils.GetNeighbourPosition(tile.Position, side), out var below)
        && below.Elevation < tile.Elevation && WaveOf(below.Position) == WaveOf(tile.Position) && !tile.TileConfig.CanConnect(side);

    /// The side towards which stairs rise.
    public Vector2 Upwards(BattleMapTileData stairs)
    {
        var top = TileUtils.ALL_TILE_DIRECTIONS.Where(stairs.TileConfig.CanConnect)
            .Select(direction => TileUtils.GetNeighbourPosition(stairs.Position, direction))
            .Where(tile => WaveOf(tile) == WaveOf(stairs.Position)).MaxBy(LiftOf);
        return new(top.X - stairs.Position.X, top.Y - stairs.Position.Y);
    }

    public (Vector2 Min, Vector2 Max) AreaOf(BattleMapWaveData wave)
        => (Corner(wave.origin), Corner(wave.origin) + new Vector2(wave.width, wave.height) * TileSize);

    /// They stand left of the board, and not above and below it.
    public bool HasRocksAside { get; set; }

    /// Dragons watch from beside the board, whichever tiles the rules give them.
    public Vector2 Rock(BattleMapWaveData wave, bool isEnemy)
    {
        var (min, max) = AreaOf(wave);
        if (HasRocksAside) return RocksAside(min, max)[isEnemy ? 1 : 0];
        return isEnemy ? max + enemiesRock : min + friendsRock;
    }

    /// Below the board they would hide its lowest row.
    public float DragonSize => HasRocksAside ? 1 : SizeBelow;

    public static Vector2[] RocksAside(Vector2 min, Vector2 max) => [min + friendsRockAside, new Vector2(min.X, max.Y) + enemiesRockAside];

    /// A raised tile hides the edge of the one behind it. The land between the waves lies west of the map.
    public GridPosition TileAt(Vector2 place)
    {
        var (level, nearer) = (LevelTileAt(place), LevelTileAt(place - new Vector2(0, TileSize.Y)));
        return tiles.ContainsKey(nearer) && place.Y < Corner(nearer).Y + TileSize.Y + LiftOf(nearer) ? nearer : level;
    }

    GridPosition LevelTileAt(Vector2 place)
    {
        var (column, row) = ((int)MathF.Floor(place.X / TileSize.X), (int)MathF.Floor(place.Y / TileSize.Y));
        for (var wave = 0; wave < map.Waves.Count; wave++)
            if (new GridPosition(column, row - wave * RowsBetweenWaves) is var tile && WaveOf(tile) == wave) return tile;
        return new(-1, row);
    }

    int WaveOf(GridPosition tile)
    {
        var wave = map.Waves.Count - 1;
        while (wave > 0 && tile.Y < map.Waves[wave].origin.Y) wave--;
        return wave;
    }

    static Bounds2Int BoundsOf(BattleMapWaveData wave) => new(wave.origin, new(wave.width, wave.height));
}
