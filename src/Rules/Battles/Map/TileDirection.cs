/*
 * Defines the directions on the grid and converts between them and positions. North increases Y
 * and east increases X; the two methods that deal with positions must agree on this, or paths
 * would be read in the wrong direction.
 */
using System.Collections.Immutable;

namespace Game.Battles.Map;

/// The four directions. Neighbours are always visited in this order, which decides between equally short paths.
public enum TileDirection { N, E, S, W }

public static class TileUtils
{
    /// <summary>
    /// GetValues sorts by numeric value, which gives the order N, E, S, W here.
    /// </summary>
    public static readonly ImmutableArray<TileDirection> ALL_TILE_DIRECTIONS = [.. Enum.GetValues<TileDirection>()];

    /// <summary>
    /// Doesn't check whether the result is still on the map.
    /// </summary>
    public static GridPosition GetNeighbourPosition(GridPosition position, TileDirection direction) => direction switch
    {
        TileDirection.N => position with { Y = position.Y + 1 },
        TileDirection.E => position with { X = position.X + 1 },
        TileDirection.S => position with { Y = position.Y - 1 },
        TileDirection.W => position with { X = position.X - 1 },
        _ => throw new ArgumentOutOfRangeException(nameof(direction), direction, null),
    };

    /// <summary>
    /// Null unless the tiles share an edge: from (2, 3) to (2, 4) is N, but (3, 4) is diagonal and
    /// gives null.
    /// </summary>
    public static TileDirection? GetDirectionToPossibleNeighbour(GridPosition source, GridPosition neighbour) =>
        (neighbour.X - source.X, neighbour.Y - source.Y) switch
        {
            (0, 1) => TileDirection.N,
            (1, 0) => TileDirection.E,
            (0, -1) => TileDirection.S,
            (-1, 0) => TileDirection.W,
            _ => null,
        };

    public static TileDirection Opposite(this TileDirection direction) => direction switch
    {
        TileDirection.N => TileDirection.S,
        TileDirection.E => TileDirection.W,
        TileDirection.S => TileDirection.N,
        TileDirection.W => TileDirection.E,
        _ => throw new ArgumentOutOfRangeException(nameof(direction), direction, null),
    };
}
