/*
 * Sets up the board for a wave: InitializeWave switches to the wave's area, forgets who stood
 * where and places both sides anew. Rows go through PlaceRow and Place, which looks for another
 * tile if the start is taken, so those placed earlier have the first choice. Dragons are put
 * directly on their own positions, without a test for room. Put records the place and then tells
 * the listeners.
 */
using Game.Characters;
using Game.Characters.Definitions;
using Infrastructure.Logging;

namespace Game.Battles.Map;

public sealed partial class BattleMapManager
{
    /// For one to four characters: the positions in a row of five that they take at the start of a wave.
    static readonly int[][] startArrangements = [[2], [1, 3], [1, 2, 3], [0, 1, 3, 4]];

    public void InitializeWave(int wave)
    {
        var state = battle.BattleState;
        var data = map.Waves[wave];
        Area = map.Areas[wave];
        // Tile numbers belong to one area, so the old occupants are dropped as a whole and not
        // tile by tile. This must happen before the first character is placed.
        Array.Clear(occupants);
        occupantsOutside.Clear();
        placed.Clear();
        Occupied = default;

        // A lookup gives an empty sequence for a missing key, so a side without extras needs no
        // special case.
        var friends = state.FriendlyActingCharacters.ToLookup(state.IsExtraCharacter);
        PlaceRow(friends[true], data.friendlyExtrasStartingPositions);
        PlaceRow(friends[false], data.friendsStartingPositions);

        var enemies = state.EnemyActingCharacters.ToLookup(state.IsExtraCharacter);
        PlaceRow(enemies[true], data.enemyExtrasStartingPositions);
        // Big bosses beyond the number of big starting positions stay in the normal row below.
        var giants = enemies[false].Where(enemy => enemy.IsBigBoss).Take(data.bigEnemiesStartingPositions.Count).ToArray();
        foreach (var (giant, start) in giants.Zip(data.bigEnemiesStartingPositions)) Place(giant, start);
        PlaceRow(enemies[false].Except(giants), data.enemiesStartingPositions, canArrange: giants.Length == 0);

        // A wave with a dragon must define its position; reading the missing value would throw.
        if (state.FriendlyDragon is { } friend) Put(friend, data.friendDragonPosition!.Value);
        if (state.EnemyDragon is { } foe) Put(foe, data.enemyDragonPosition!.Value);
    }

    void PlaceRow(IEnumerable<ICharacter> characters, IReadOnlyList<GridPosition> starts, bool canArrange = true)
    {
        var row = characters.ToArray();
        // Two characters on five starts take the places 1 and 3 and leave the middle empty. In
        // other cases they fill the starts in order, and those beyond the last start get null.
        var arrangement = canArrange && starts.Count == 5 && row.Length is >= 1 and <= 4 ? startArrangements[row.Length - 1] : null;
        for (var i = 0; i < row.Length; i++) Place(row[i], i < starts.Count ? starts[arrangement?[i] ?? i] : null);
    }

    /// Places a character on its start tile, or on the nearest free one if that is occupied.
    void Place(ICharacter character, GridPosition? start)
    {
        if (start is { } free && HasRoom(character, free))
        {
            Put(character, free);
            return;
        }

        VududuzLogger.LogReportedError($"No free starting position for {character.DisplayName}");
        // Without a start, the search is for the tile nearest to the middle of the southern edge.
        // Between equally near tiles, the lowest tile number wins.
        var wanted = start ?? new(MapBounds.xCenter, MapBounds.yMin);
        Put(character, Enumerable.Range(0, Area.Count).Select(Area.PositionOf).Where(position => HasRoom(character, position))
            .MinBy(position => IBattleMapManager.GetAirDistance(position, wanted)));
    }

    void Put(ICharacter character, GridPosition origin)
    {
        AddCharacterToMap(character, origin);
        OnCharacterPositionChanged?.Invoke(character, GetCharacterPositions(character));
    }

    public bool HasRoom(ICharacter character, GridPosition origin) => HasRoom(character.BaseData, origin, character);

    /// <summary>
    /// Checks the whole rectangle that extends east and north from the origin: 2 by 2 at 3,4
    /// reaches to 4,5. Tiles held by the character itself count as free, so it can move by less
    /// than its own size.
    /// </summary>
    public bool HasRoom(CharacterBaseData definition, GridPosition origin, ICharacter? character = null)
    {
        for (var x = 0; x < definition.TileWidth; x++)
            for (var y = 0; y < definition.TileHeight; y++)
            {
                var position = new GridPosition(origin.X + x, origin.Y + y);
                if (GetTileData(position) is not { TileConfig.canBeOccupied: true } || GetCharacterOnTile(position) is { } other && other != character)
                    return false;
            }
        return true;
    }
}
