/*
 * Keeps track of who stands where, in both directions: from tile to character in the occupants,
 * and from character to tiles in `placements`. A move always takes the character off its old tiles
 * with Leave, then enters the new ones with AddCharacterToMap, then reports the change.
 * SetOccupant keeps the occupants and the Occupied set in step. The queries about tiles and
 * neighbours build on GetTileData, which limits them to the current area unless an exception
 * applies.
 */
using System.Runtime.InteropServices;
using Game.Battles.Flow;
using Game.Battles.States;
using Game.Characters;

namespace Game.Battles.Map;

public sealed partial class BattleMapManager(BattleEngineUtils battle, BattleMapData map) : IBattleMapManager
{
    /// <summary>
    /// Indexed by tile number of the current area. Positions outside of it have no number and are
    /// kept in the dictionary below.
    /// </summary>
    readonly ICharacter?[] occupants = new ICharacter?[TileSet.Capacity];
    readonly Dictionary<GridPosition, ICharacter> occupantsOutside = [];
    /// <summary>
    /// Who stands on the map now. `placements` can't tell, as it keeps the last positions of a
    /// character that has left.
    /// </summary>
    readonly HashSet<ICharacter> placed = [];
    readonly Placements placements = new();
    /// <summary>
    /// The copy handed out by Placements, made on the first read after a change. Whoever changes
    /// `placements` must reset it to null, or readers would get old positions.
    /// </summary>
    Placements? placementsAsSeen;

    public event Action<ICharacter, CharacterPositions>? OnCharacterPositionChanged;

    public BattleMapData BattleMapData => map;
    public EnemyWaveNavigationGrid Area { get; private set; } = map.Areas[0];
    public Bounds2Int MapBounds => Area.Bounds;
    public bool ShouldIgnoreMapBounds { get; set; }
    public Placements Placements => placementsAsSeen ??= placements.Copy();

    /// The tiles of the current wave's part of the map on which characters stand.
    TileSet Occupied { get; set; }

    /// <summary>
    /// Doesn't free the tiles held before, so a character that already stands on the map must leave
    /// first.
    /// </summary>
    public void AddCharacterToMap(ICharacter character, GridPosition origin)
    {
        var (width, height) = (character.BaseData.TileWidth, character.BaseData.TileHeight);
        var positions = new GridPosition[width * height];
        // Goes column by column, starting with the origin. With width 2 and height 3, i = 4 gives
        // the offset 1,1.
        for (var i = 0; i < positions.Length; i++) positions[i] = new(origin.X + i / height, origin.Y + i % height);

        placed.Add(character);
        foreach (var position in positions) SetOccupant(position, character);
        // The array is wrapped without a copy, so it must not be written to from here on.
        placements[character] = new(ImmutableCollectionsMarshal.AsImmutableArray(positions));
        placementsAsSeen = null;
    }

    public void SetCharacterPosition(ICharacter character, GridPosition origin)
    {
        // The old positions have to be read before they are overwritten. The character leaves
        // before it enters, because the two places may overlap: a character two tiles wide that
        // moves by one would otherwise lose the tile they share.
        var old = GetCharacterPositions(character);
        Leave(character);
        Move(character, old, origin);
    }

    public void SwitchCharactersPositions(ICharacter actor, ICharacter target)
    {
        var (actorPositions, targetPositions) = (GetCharacterPositions(actor), GetCharacterPositions(target));
        // Both leave before either one moves. Otherwise the target's leaving would clear the tiles
        // that the actor has just taken.
        Leave(actor);
        Leave(target);
        Move(actor, actorPositions, targetPositions.Origin);
        Move(target, targetPositions, actorPositions.Origin);
    }

    public void RemoveCharacter(ICharacter character)
    {
        // Without this test, removing a character twice would clear its last tiles even if
        // somebody else stands there by now.
        if (placed.Contains(character)) Leave(character);
        else battle.Log.ReportError($"Trying to remove {character.DisplayName}, but it is not found");
    }

    /// <summary>
    /// Still answers for a character that was removed, with its last positions. It throws only for
    /// one that has no entry.
    /// </summary>
    public CharacterPositions GetCharacterPositions(ICharacter character) =>
        placements[character] ?? throw new KeyNotFoundException($"{character.DisplayName} has no place on the map");

    public ICharacter? GetCharacterOnTile(GridPosition position) =>
        Area.Contains(position) ? occupants[Area.NumberOf(position)] : occupantsOutside.GetValueOrDefault(position);

    public BattleMapTileData? GetTileData(GridPosition position, bool allowDragons = false)
    {
        if (Area.Contains(position)) return Area[position];
        // Outside of the area there is a tile only if the bounds are ignored, or if a dragon
        // stands there and the caller allows for it.
        return ShouldIgnoreMapBounds || allowDragons && GetCharacterOnTile(position) is { IsDragon: true } ? map[position] : null;
    }

    /// <summary>
    /// Appends to the list without clearing it, and skips positions that have no tile.
    /// </summary>
    public void GetTileData(ICharacter character, List<BattleMapTileData> result)
    {
        foreach (var position in GetCharacterPositions(character).Positions) if (GetTileData(position) is { } tile) result.Add(tile);
    }

    public bool CanTileBeOccupied(GridPosition position) =>
        GetTileData(position) is { TileConfig.canBeOccupied: true } && GetCharacterOnTile(position) == null;

    /// True if the tiles are neighbours. A dragon's position is outside of the area and has none.
    public bool IsAdjacent(GridPosition actorPosition, GridPosition targetPosition) =>
        GetTileData(actorPosition) is { } tile && TileUtils.GetDirectionToPossibleNeighbour(actorPosition, targetPosition) is { } direction
        && tile.TileConfig.CanConnect(direction) && GetTileData(targetPosition) != null;

    /// <summary>
    /// A character is not adjacent to itself. The test is needed since the tiles of a large one are
    /// neighbours of each other.
    /// </summary>
    public bool IsAdjacent(ICharacter? actor, ICharacter? target) => actor != null && target != null && actor != target
        && !target.IsDragon && IsAdjacent(actor, GetCharacterPositions(target));

    public bool IsAdjacent(ICharacter character, CharacterPositions targetPositions) =>
        !character.IsDragon && IsAdjacent(GetCharacterPositions(character), targetPositions);

    /// <summary>
    /// One connected pair of tiles is enough. The connection is read from the actor's tile, so the
    /// order of the arguments can matter.
    /// </summary>
    public bool IsAdjacent(CharacterPositions actorPositions, CharacterPositions targetPositions)
    {
        foreach (var actorPosition in actorPositions.Positions)
            foreach (var targetPosition in targetPositions.Positions)
                if (IsAdjacent(actorPosition, targetPosition)) return true;
        return false;
    }

    public void GetAdjacentPositions(GridPosition position, List<GridPosition> result)
    {
        result.Clear();
        AddAdjacentPositions(position, result);
    }

    public void GetAdjacentPositions(ICharacter character, List<GridPosition> result)
    {
        result.Clear();
        foreach (var position in GetCharacterPositions(character).Positions) AddAdjacentPositions(position, result);
        // The neighbours of a large character's tiles include its own tiles, which are dropped
        // here. Those held by others remain.
        result.RemoveAll(position => GetCharacterOnTile(position) == character);
    }

    void AddAdjacentPositions(GridPosition position, List<GridPosition> result)
    {
        if (GetTileData(position) is not { } tile) return;
        foreach (var direction in TileUtils.ALL_TILE_DIRECTIONS)
            if (tile.TileConfig.CanConnect(direction) && TileUtils.GetNeighbourPosition(position, direction) is var neighbour && GetTileData(neighbour) != null)
                result.Add(neighbour);
    }

    /// <summary>
    /// Expects that the character has already left `old`. Listeners are called after the map has
    /// changed; when two characters switch, the first call comes before the second one is back on
    /// the map.
    /// </summary>
    void Move(ICharacter character, CharacterPositions old, GridPosition origin)
    {
        AddCharacterToMap(character, origin);
        battle.DeltaManager.Delta.ReportCharacterPositionChanged(character, old, GetCharacterPositions(character));
        OnCharacterPositionChanged?.Invoke(character, GetCharacterPositions(character));
    }

    /// <summary>
    /// Leaves the entry in `placements` alone, so the last positions can still be read.
    /// </summary>
    void Leave(ICharacter character)
    {
        placed.Remove(character);
        foreach (var position in GetCharacterPositions(character).Positions) SetOccupant(position, null);
    }

    void SetOccupant(GridPosition position, ICharacter? character)
    {
        if (!Area.Contains(position))
        {
            if (character == null) occupantsOutside.Remove(position);
            else occupantsOutside[position] = character;
            return;
        }

        var tile = Area.NumberOf(position);
        occupants[tile] = character;
        // Sets or clears the single bit of this tile, so that Occupied matches the occupants.
        Occupied = character == null ? Occupied & ~TileSet.Of(tile) : Occupied | TileSet.Of(tile);
    }
}
