/*
 * Explores where a character can go and keeps the answer in buffers that are reused for the next
 * character. Explore fills them in one of two ways: walkers get a breadth-first search, all others
 * take the free tiles within range directly. Tiles, StepsTo and PathTo read what the last Explore
 * left, so ask them only about tiles that it found, and before the next call overwrites them.
 */
using Game.Characters;

namespace Game.Battles.Map;

/// The tiles that a character can reach in one move, with the paths to them. For walkers, nearest first.
public sealed class MovementRange
{
    readonly byte[] tiles = new byte[TileSet.Capacity], queue = new byte[TileSet.Capacity + 1];
    readonly byte[] previous = new byte[TileSet.Capacity], distances = new byte[TileSet.Capacity];
    EnemyWaveNavigationGrid area = null!;
    int count, start;
    bool isDirect;

    public ReadOnlySpan<byte> Tiles => tiles.AsSpan(0, count);

    public void Clear() => count = 0;

    public void Explore(IBattleMapManager map, ICharacter actor)
    {
        area = map.Area;
        start = area.NumberOf(map.GetCharacterPositions(actor).Origin);
        count = 0;
        isDirect = actor.MovementType != CharacterMoveType.Walk;
        var free = map.FreeFor(actor);
        // Stopping tiles are taken out of the passable ones but stay in the free ones, so a walker
        // can end his move there but not go on.
        if (isDirect) JumpTo(free & area.Within(start, actor.CurrentMoveRange));
        else Walk(free, map.PassableFor(actor) & ~area.Stopping, actor.CurrentMoveRange, actor.CanMoveBetweenElevations);
    }

    public int StepsTo(int tile) => isDirect ? 1 : distances[tile];

    public GridPosition[] PathTo(int tile)
    {
        var path = new GridPosition[StepsTo(tile)];
        // Fills the path backwards from the goal. With three steps it writes the indexes 2, 1 and
        // 0, and stops before the start is written.
        for (var step = path.Length - 1; step >= 0; step--, tile = previous[tile]) path[step] = area.PositionOf(tile);
        return path;
    }

    void JumpTo(TileSet goals)
    {
        foreach (var tile in goals) if (tile != start) tiles[count++] = (byte)tile;
    }

    void Walk(TileSet free, TileSet passable, int range, bool ignoreConnections)
    {
        var found = TileSet.Of(start);
        distances[start] = 0;
        queue[0] = (byte)start;
        for (var (next, end) = (0, 1); next < end; next++)
        {
            var tile = queue[next];
            // The queue is sorted by distance, so when one tile is at full range, all later ones
            // are too.
            if (distances[tile] == range) break;
            foreach (var direction in TileUtils.ALL_TILE_DIRECTIONS)
            {
                if (area.Neighbour(tile, direction, ignoreConnections) is not { } neighbour || found.Contains(neighbour)) continue;
                // Marked when first seen, which is by a shortest path. A later, equally long path
                // can't replace it.
                found |= TileSet.Of(neighbour);
                (distances[neighbour], previous[neighbour]) = ((byte)(distances[tile] + 1), tile);
                if (passable.Contains(neighbour)) queue[end++] = (byte)neighbour;
                if (free.Contains(neighbour)) tiles[count++] = (byte)neighbour;
            }
        }
    }
}
