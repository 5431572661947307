/*
 * Gathers the tiles that each wave's start positions and dragons claim, and adds a message to the
 * caller's collection when a tile is claimed again. Slots flattens one wave into named claims,
 * which CollectOverlapErrors then checks in that order. An overlap is only reported, so the caller
 * decides what follows from it.
 */
namespace Game.Battles.Map;

/// Finds tiles of a battle map on which two characters would start.
public static class BattleMapWaveOverlapChecker
{
    public static int CollectOverlapErrors(BattleMapData mapData, string mapName, ICollection<string> errors)
    {
        // The collection may already hold other mistakes, so the result is its growth and not its
        // count.
        var before = errors.Count;
        for (var index = 0; index < mapData.Waves.Count; index++)
        {
            // Starts empty for each wave, so two waves may share a tile. The first claimant stays,
            // and a third claim is also reported against the first.
            var claimed = new Dictionary<GridPosition, string>();
            foreach (var (slotName, tile) in Slots(mapData.Waves[index]))
                if (!claimed.TryAdd(tile, slotName))
                    errors.Add($"{mapName}: Wave {index + 1}: spawn tile ({tile.X}, {tile.Y}) is claimed by both '{claimed[tile]}' and '{slotName}'. "
                        + "Two characters cannot start on the same tile (a 1x2 dragon also claims the tile directly above its marker), "
                        + "so this crashes the battle when the wave loads. Move one of the spawn markers.");
        }
        return errors.Count - before;
    }

    static IEnumerable<(string SlotName, GridPosition Tile)> Slots(BattleMapWaveData wave) =>
    [
        .. wave.friendsStartingPositions.Select(tile => ("friend", tile)),
        .. wave.enemiesStartingPositions.Select(tile => ("enemy", tile)),
        .. wave.friendlyExtrasStartingPositions.Select(tile => ("friendly extra", tile)),
        .. wave.enemyExtrasStartingPositions.Select(tile => ("enemy extra", tile)),
        .. wave.bigEnemiesStartingPositions.Select(tile => ("big enemy", tile)),
        .. Dragon("friend dragon", wave.friendDragonPosition),
        .. Dragon("enemy dragon", wave.enemyDragonPosition),
    ];

    /// <summary>
    /// A dragon at 3,5 claims 3,5 and 3,6; null claims nothing.
    /// </summary>
    static IEnumerable<(string, GridPosition)> Dragon(string slotName, GridPosition? origin) =>
        origin is { } tile ? [(slotName, tile), (slotName, TileUtils.GetNeighbourPosition(tile, TileDirection.N))] : [];
}
