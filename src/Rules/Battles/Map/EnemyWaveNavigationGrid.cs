using Game.Battles.States;

namespace Game.Battles.Map;

/// The area of a wave with precomputed sets of tiles: neighbours, distances and lines of sight. It depends on the map only, so all battles share it.
public sealed class EnemyWaveNavigationGrid
{
    readonly BattleMapTileData?[] tiles;
    readonly TileSet[] exits = new TileSet[4], ways = new TileSet[4];
    readonly TileSet[] near, nearTo, seenFrom, levels;
    readonly TileSet[][] within;
    readonly CharacterPositions[] places;
    readonly GridPosition[] positions;

    /// The difference between a tile's number and its neighbour's, by direction.
    readonly int[] steps;

    public Bounds2Int Bounds { get; }
    public int Count => tiles.Length;
    public TileSet Tiles { get; }
    public TileSet Occupiable { get; }

    /// The tiles with an object that stops walking characters, so that they can't move on in the same turn.
    public TileSet Stopping { get; }

    public EnemyWaveNavigationGrid(BattleMapData map, BattleMapWaveData wave)
    {
        Bounds = new(wave.origin, new(wave.width, wave.height));
        if (wave.width * wave.height > TileSet.Capacity)
            throw new ArgumentException($"A wave's area has {wave.width} × {wave.height} tiles; {TileSet.Capacity} are the most.");

        tiles = new BattleMapTileData?[wave.width * wave.height];
        positions = [.. Enumerable.Range(0, Count).Select(number => new GridPosition(Bounds.xMin + number % wave.width, Bounds.yMin + number / wave.width))];
        steps = [.. Enum.GetValues<TileDirection>().Select(direction => NumberOf(TileUtils.GetNeighbourPosition(positions[0], direction)))];
        foreach (var tile in map.TileList)
        {
            if (!Bounds.Contains(tile.Position)) continue;
            var number = NumberOf(tile.Position);
            tiles[number] = tile;
            Tiles |= TileSet.Of(number);
            if (tile.TileConfig.canBeOccupied) Occupiable |= TileSet.Of(number);
            if (tile.TileConfig.DoesStopMovement) Stopping |= TileSet.Of(number);
        }

        near = new TileSet[Count];
        nearTo = new TileSet[Count];
        foreach (var number in Tiles) Connect(number);
        levels = [.. Enumerable.Range(0, Count).Select(FindSameHeight)];
        within = [.. Enumerable.Range(0, Count).Select(RingsAround)];
        seenFrom = [.. Enumerable.Range(0, Count).Select(ViewersOf)];
        places = [.. Enumerable.Range(0, Count).Select(number => new CharacterPositions([PositionOf(number)]))];
    }

    public bool Contains(GridPosition position) => Bounds.Contains(position);
    public int NumberOf(GridPosition position) => (position.Y - Bounds.yMin) * Bounds.Width + position.X - Bounds.xMin;
    public GridPosition PositionOf(int tile) => positions[tile];
    public BattleMapTileData? this[int tile] => tiles[tile];
    public BattleMapTileData? this[GridPosition position] => Contains(position) ? tiles[NumberOf(position)] : null;
    public int ElevationOf(int tile) => tiles[tile]!.Elevation;

    /// The tiles of the same height as this one.
    public TileSet SameHeightAs(int tile) => levels[tile];

    /// The neighbours that can be reached from a tile.
    public TileSet ReachableNeighbours(int tile) => near[tile];

    /// The neighbours from which a tile can be reached.
    public TileSet NeighboursReaching(int tile) => nearTo[tile];

    /// The number of the neighbouring tile in this direction. Null if there is none, or if no step from this tile to it is possible. ignoreConnections allows
    /// all steps, as for characters that can climb.
    public int? Neighbour(int tile, TileDirection direction, bool ignoreConnections) =>
        (ignoreConnections ? ways : exits)[(int)direction].Contains(tile) ? tile + steps[(int)direction] : null;

    /// The tiles from which one step leads to the goals. With ignoreConnections, the step may also lead to a different height, as for characters that can
    /// climb.
    public TileSet PredecessorsOf(TileSet goals, bool ignoreConnections)
    {
        var from = ignoreConnections ? ways : exits;
        var width = Bounds.Width;
        return goals >> width & from[(int)TileDirection.N] | goals >> 1 & from[(int)TileDirection.E]
            | goals << width & from[(int)TileDirection.S] | goals << 1 & from[(int)TileDirection.W];
    }

    /// The tiles within this distance, ignoring obstacles.
    public TileSet Within(int tile, int distance) => distance < 0 ? default : within[tile][Math.Min(distance, within[tile].Length - 1)];

    /// The tiles with a line of sight to this one, ignoring characters.
    public TileSet SeenFrom(int tile) => seenFrom[tile];

    /// The tiles on a straight line, one for each step along its longer side.
    public TileSet Between(int start, int end)
    {
        var (from, to, between) = (PositionOf(start), PositionOf(end), default(TileSet));
        var steps = Math.Max(Math.Abs(to.X - from.X), Math.Abs(to.Y - from.Y));
        for (var i = 1; i < steps; i++)
        {
            var share = (float)i / steps;
            between |= TileSet.Of(NumberOf(new((int)MathF.Round(from.X + (to.X - from.X) * share), (int)MathF.Round(from.Y + (to.Y - from.Y) * share))));
        }
        return between;
    }

    /// The position of a character that covers a single tile.
    public CharacterPositions PlaceAt(GridPosition position) => Contains(position) ? places[NumberOf(position)] : new([position]);

    void Connect(int number)
    {
        foreach (var direction in TileUtils.ALL_TILE_DIRECTIONS)
        {
            if (this[TileUtils.GetNeighbourPosition(PositionOf(number), direction)] == null) continue;
            ways[(int)direction] |= TileSet.Of(number);
            if (!tiles[number]!.TileConfig.CanConnect(direction)) continue;

            var neighbour = number + steps[(int)direction];
            exits[(int)direction] |= TileSet.Of(number);
            near[number] |= TileSet.Of(neighbour);
            nearTo[neighbour] |= TileSet.Of(number);
        }
    }

    TileSet FindSameHeight(int tile)
    {
        var level = new TileSet();
        foreach (var other in Tiles) if (tiles[other]!.Elevation == tiles[tile]?.Elevation) level |= TileSet.Of(other);
        return level;
    }

    TileSet[] RingsAround(int tile)
    {
        var rings = new TileSet[Bounds.Width + Bounds.Height];
        for (var other = 0; other < Count; other++)
            for (var distance = IBattleMapManager.GetAirDistance(PositionOf(tile), PositionOf(other)); distance < rings.Length; distance++)
                rings[distance] |= TileSet.Of(other);
        return rings;
    }

    TileSet ViewersOf(int tile)
    {
        var viewers = new TileSet();
        if (tiles[tile] == null) return viewers;
        foreach (var viewer in Tiles) if (IsInSight(viewer, tile)) viewers |= TileSet.Of(viewer);
        return viewers;
    }

    /// True if there is a line of sight between the tiles with these numbers. Always true for neighbours, including diagonal ones.
    bool IsInSight(int viewer, int target)
    {
        var height = Math.Max(ElevationOf(viewer), ElevationOf(target));
        foreach (var tile in Between(viewer, target))
            if (tiles[tile] is not { TileConfig.doesBlockSight: false } between || between.Elevation > height) return false;
        return true;
    }
}
