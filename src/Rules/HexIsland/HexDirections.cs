using Game.Battles.Map;

namespace Game.HexIsland;

/// Finds neighbouring hexagonal tiles. Every second row is shifted to the right by half a tile, so the neighbours' offsets depend on the row.
public static class HexDirections
{
    public static readonly IReadOnlyList<(int X, int Y)> EVEN_COLUMN_OFFSETS = [(-1, 0), (-1, 1), (0, 1), (1, 0), (0, -1), (-1, -1)];
    public static readonly IReadOnlyList<(int X, int Y)> ODD_COLUMN_OFFSETS = [(-1, 0), (0, 1), (1, 1), (1, 0), (1, -1), (0, -1)];

    public static IReadOnlyList<(int X, int Y)> GetNeighborOffsets(GridPosition tile) => (tile.Y & 1) == 0 ? EVEN_COLUMN_OFFSETS : ODD_COLUMN_OFFSETS;

    public static IEnumerable<GridPosition> Neighbors(this GridPosition tile)
        => GetNeighborOffsets(tile).Select(offset => new GridPosition(tile.X + offset.X, tile.Y + offset.Y));
}
