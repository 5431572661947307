/*
 * Compares the distance field and the tile sets of a navigation grid with slow but simple
 * calculations on random maps. Each round draws a map, a set of passable tiles, a goal and the
 * movement rules, floods the field from the goal, and lets Search compute the same distances. Then
 * all tiles are compared, along with the sets of near and of connected tiles around the goal.
 */
using Game.Battles.Map;
using Xunit;

namespace Tests.Battles;

/// The optimised calculations must have the same results as a simple search.
public class GeometryTests
{
    [Fact]
    public void Sets_of_tiles_know_what_searches_find()
    {
        // The fixed seed repeats the same maps on each run, so a failure can be reproduced.
        var random = new Random(3);
        for (var round = 0; round < 100; round++)
        {
            var (width, height) = (random.Next(2, 12), random.Next(2, 10));
            var drawing = string.Join('\n', Enumerable.Range(0, height).Select(_ => string.Concat(Enumerable.Range(0, width).Select(_ => ".....^^~#fe"[random.Next(11)]))));
            var area = new BattleMapTextParser("random", new Dictionary<string, BattleTileObjectConfig> { ["mud"] = new() { doesStopMovement = true } }, []).Read(drawing).Areas[0];
            var passable = default(TileSet);
            // About four in five occupiable tiles are passable. The goal is drawn from all tiles,
            // so it may lie outside this set.
            foreach (var tile in area.Occupiable) if (random.Next(5) > 0) passable |= TileSet.Of(tile);
            var goal = random.Next(area.Count);
            var (ignoresConnections, effect) = (random.Next(2) == 0, (MovementStoppingTilesEffects)random.Next(3));

            var field = new DistanceField();
            field.Flood(area, goal, passable, ignoresConnections, effect);
            var expected = Search(area, goal, passable, ignoresConnections, effect);
            foreach (var tile in area.Tiles)
            {
                Assert.Equal(expected.GetValueOrDefault(tile, DistanceField.Unreachable), field[tile]);
                var (position, other) = (area.PositionOf(tile), area.PositionOf(goal));
                var distance = Math.Abs(position.X - other.X) + Math.Abs(position.Y - other.Y);
                // Within counts steps along the grid and ignores obstacles: a radius of 3 is a
                // diamond, not a square.
                Assert.Equal(distance <= 3, area.Within(goal, 3).Contains(tile));
                Assert.Equal(area[goal]!.CanConnectByGeneralDirection(area[tile]!) && distance == 1, area.ReachableNeighbours(goal).Contains(tile));
            }
        }
    }

    /// Follows the cheapest tiles backwards from the goal.
    static Dictionary<int, int> Search(EnemyWaveNavigationGrid area, int goal, TileSet passable, bool ignoresConnections, MovementStoppingTilesEffects effect)
    {
        var (found, open) = (new Dictionary<int, int>(), new PriorityQueue<int, int>([(goal, 0)]));
        while (open.TryDequeue(out var tile, out var distance))
        {
            // A tile can be queued several times. The cheapest entry comes out first, so later
            // ones are dropped.
            if (!found.TryAdd(tile, distance)) continue;
            var stops = area[tile]!.TileConfig.DoesStopMovement;
            // Such a tile has its distance by now, but no way leads through it. The goal is
            // exempt, otherwise the search would end at once when it is impassable or stops
            // movement.
            if (tile != goal && (!passable.Contains(tile) || stops && effect == MovementStoppingTilesEffects.Stop)) continue;
            // The search runs backwards, so the neighbour must connect towards this tile, hence
            // the opposite direction. The cost belongs to the tile that is entered: 3 for one that
            // stops movement, unless the effect is ignored, otherwise 1.
            foreach (var direction in TileUtils.ALL_TILE_DIRECTIONS)
                if (area[TileUtils.GetNeighbourPosition(area.PositionOf(tile), direction)] is { } before && (ignoresConnections || before.TileConfig.CanConnect(direction.Opposite())))
                    open.Enqueue(area.NumberOf(before.Position), distance + (stops && effect != MovementStoppingTilesEffects.Ignore ? 3 : 1));
        }
        return found;
    }
}
