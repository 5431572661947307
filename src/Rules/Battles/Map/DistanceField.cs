namespace Game.Battles.Map;

/// The walking distances from all tiles of a battle map to one goal. They only hold for characters that can cross the same tiles.
public sealed class DistanceField
{
    public const byte Unreachable = byte.MaxValue;
    const int StoppingCost = 3;

    readonly byte[] distances = new byte[TileSet.Capacity];
    EnemyWaveNavigationGrid area = null!;
    TileSet slow, open;
    bool ignoreConnections;

    public int Goal { get; private set; }
    public byte this[int tile] => distances[tile];

    /// Computes the walking distance from each tile to the goal. Stops at the start, if one is given. Tiles that stop a walker count as three steps. With
    /// `ignoreConnections`, he needs no stairs between different heights.
    public void Flood(EnemyWaveNavigationGrid area, int goal, TileSet passable, bool ignoreConnections, MovementStoppingTilesEffects stoppingTiles,
        int start = -1)
    {
        (this.area, this.ignoreConnections, Goal) = (area, ignoreConnections, goal);
        slow = stoppingTiles == MovementStoppingTilesEffects.Ignore ? default : area.Stopping;
        if (stoppingTiles == MovementStoppingTilesEffects.Stop) passable &= ~area.Stopping;
        open = passable | TileSet.Of(goal);

        Array.Fill(distances, Unreachable);
        var (now, next, afterNext, last) = (TileSet.Of(goal), default(TileSet), default(TileSet), default(TileSet));
        var reached = default(TileSet);
        for (var distance = 0; distance < Unreachable && !(now | next | afterNext | last).IsEmpty; distance++)
        {
            now &= ~reached;
            reached |= now;
            foreach (var tile in now) distances[tile] = (byte)distance;
            if (start >= 0 && reached.Contains(start)) return;

            var crossed = now & open;
            next |= area.PredecessorsOf(crossed & ~slow, ignoreConnections);
            if (crossed.Overlaps(slow)) last |= area.PredecessorsOf(crossed & slow, ignoreConnections);
            (now, next, afterNext, last) = (next, afterNext, last, default);
        }
    }

    /// Adds the positions on a shortest path from `start` to the goal to the list, without `start` itself.
    public void FollowFrom(int start, List<GridPosition> path)
    {
        for (var tile = start; tile != Goal; path.Add(area.PositionOf(tile))) tile = NextAfter(tile);
    }

    int NextAfter(int tile)
    {
        foreach (var direction in TileUtils.ALL_TILE_DIRECTIONS)
            if (area.Neighbour(tile, direction, ignoreConnections) is { } next && open.Contains(next) && distances[next] + CostOf(next) == distances[tile])
                return next;
        throw new InvalidOperationException("There is no way from here.");
    }

    int CostOf(int tile) => slow.Contains(tile) ? StoppingCost : 1;
}
