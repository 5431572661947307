namespace Game.Battles.Map;

public sealed partial class BattleMapTextParser
{
    /// The order in which stairs choose between several higher neighbours: they lead to the first one.
    static readonly TileDirection[] stairDirections = [TileDirection.N, TileDirection.E, TileDirection.W, TileDirection.S];

    /// The settings of a tile. Summoning is blocked on stairs and bridges, which may be the only way.
    BattleTileConfig Config(GridPosition position)
    {
        var tile = tiles[position];
        var config = new BattleTileConfig
        {
            canBeOccupied = CanStand(position),
            doesBlockSight = tile.Sign == ROCK,
            doesBlockSpawning = tile.BlocksSpawning || tile.Is(BattleTileObjectType.Ascender) || tile.Is(BattleTileObjectType.Bridge),
            tileObjectConfig = tile.Thing,
        };
        foreach (var direction in TileUtils.ALL_TILE_DIRECTIONS) config.connections.Add(direction, Connects(position, direction));
        return config;
    }

    /// True if a walker can move from the tile in this direction. Different heights are connected only by stairs, and bridges only to the north and south.
    /// Between the areas of two waves of enemies, the height doesn't matter.
    bool Connects(GridPosition from, TileDirection direction)
    {
        var to = TileUtils.GetNeighbourPosition(from, direction);
        if (!CanStand(from) || !CanStand(to)) return false;
        var (here, there) = (tiles[from], tiles[to]);
        if (direction is TileDirection.E or TileDirection.W && (here.Is(BattleTileObjectType.Bridge) || there.Is(BattleTileObjectType.Bridge))) return false;
        return here.Height == there.Height || here.Wave != there.Wave || UpwardsFrom(from) == direction || UpwardsFrom(to) == direction.Opposite();
    }

    /// The direction in which the stairs on this tile lead up. Null without stairs.
    TileDirection? UpwardsFrom(GridPosition position)
    {
        var stairs = tiles[position];
        if (!stairs.Is(BattleTileObjectType.Ascender)) return null;
        foreach (var direction in stairDirections)
        {
            var top = TileUtils.GetNeighbourPosition(position, direction);
            if (CanStand(top) && tiles[top].Wave == stairs.Wave && tiles[top].Height == stairs.Height + 1) return direction;
        }
        return null;
    }

    bool CanStand(GridPosition position) => tiles.TryGetValue(position, out var tile) && tile.Sign is not (ROCK or WATER or DRAGONS_ONLY);
}
