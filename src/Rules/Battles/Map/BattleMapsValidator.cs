/*
 * Walks through each wave's area from the party's first start position and reports the tiles it
 * can't get to, then looks for a way north out of the area. Reached does the walking as a
 * breadth-first search over the occupiable tiles. The messages are yielded lazily, so the checks
 * run only while a caller enumerates them.
 */
using Game.StaticData;
using Infrastructure.Content;

namespace Game.Battles.Map;

/// Checks that every tile of a map can be reached by walking, and that each wave's area leads to the next. Includes empty ledges, since a flying character
/// there could never be reached.
public sealed class BattleMapsValidator(IGameStaticDataContainer content) : IContentValidator
{
    public IEnumerable<string> Mistakes() => content.BattleMaps.SelectMany(map => Mistakes(map.Key, map.Value));

    public static IEnumerable<string> Mistakes(string name, BattleMapData map)
    {
        var tiles = map.TileList.Where(tile => tile.TileConfig.canBeOccupied).ToDictionary(tile => tile.Position);
        foreach (var (number, wave) in map.Waves.Index())
        {
            var place = $"maps/{name}.txt: wave {number + 1}";
            var bounds = new Bounds2Int(wave.origin, new(wave.width, wave.height));
            var board = tiles.Where(tile => bounds.Contains(tile.Key)).ToDictionary();
            // The search needs a start, so a wave without one skips both checks.
            if (wave.friendsStartingPositions is not [var start, ..]) continue;

            // Start tiles of big enemies are added because the board lacks tiles that can't be
            // occupied, which would otherwise go unnoticed.
            GridPosition[] unreachable = [.. board.Keys.Union(wave.bigEnemiesStartingPositions).Except(Reached(board, start))];
            var unreachableTiles = unreachable.Select(tile => $"{tile.X},{tile.Y - wave.origin.Y}");
            if (unreachable.Length > 0) yield return $"{place}: nobody can walk to {string.Join(' ', unreachableTiles)}";
            // One tile in the top row that connects north is enough: with origin 8 and height 6,
            // that is row 13. The last wave needs none.
            if (number + 1 < map.Waves.Count
                && !board.Values.Any(tile => tile.Position.Y == wave.origin.Y + wave.height - 1 && tile.TileConfig.CanConnect(TileDirection.N)))
                yield return $"{place}: no way leads on to the next wave";
        }
    }

    static HashSet<GridPosition> Reached(Dictionary<GridPosition, BattleMapTileData> board, GridPosition start)
    {
        // The start must be on the board, since its connections are looked up there. Add is false
        // for a known tile, so each is queued once and the loop ends.
        var (reached, next) = (new HashSet<GridPosition> { start }, new Queue<GridPosition>([start]));
        while (next.TryDequeue(out var position))
            foreach (var direction in TileUtils.ALL_TILE_DIRECTIONS.Where(board[position].TileConfig.CanConnect))
                if (TileUtils.GetNeighbourPosition(position, direction) is var neighbour && board.ContainsKey(neighbour) && reached.Add(neighbour))
                    next.Enqueue(neighbour);
        return reached;
    }
}
