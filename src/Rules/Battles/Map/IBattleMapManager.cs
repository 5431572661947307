using Game.Battles.States;
using Game.Characters;
using Game.Characters.Definitions;

namespace Game.Battles.Map;

/// The board of a running battle: who stands where. The members stand in files by topic.
public partial interface IBattleMapManager
{
    /// Raised for everybody who is placed or moved, with the new tiles.
    event Action<ICharacter, CharacterPositions>? OnCharacterPositionChanged;

    BattleMapData BattleMapData { get; }

    /// The area on which the wave is fought; tiles outside are off the map.
    Bounds2Int MapBounds { get; }

    /// Set while characters walk from wave to wave.
    bool ShouldIgnoreMapBounds { get; set; }

    /// Where everybody stands. As long as nobody moves, it stays the same object.
    Placements Placements { get; }

    void InitializeWave(int wave);
    void AddCharacterToMap(ICharacter character, GridPosition origin);
    void SetCharacterPosition(ICharacter character, GridPosition origin);
    void SwitchCharactersPositions(ICharacter actor, ICharacter target);

    /// The dead keep their last tiles until the next wave.
    void RemoveCharacter(ICharacter character);

    CharacterPositions GetCharacterPositions(ICharacter character);
    ICharacter? GetCharacterOnTile(GridPosition position);
    bool CanTileBeOccupied(GridPosition position);

    /// Whether nobody else stands where the character would, with all its tiles.
    bool HasRoom(ICharacter character, GridPosition origin);
    bool HasRoom(CharacterBaseData definition, GridPosition origin, ICharacter? character = null);
    BattleMapTileData? GetTileData(GridPosition position, bool allowDragons = false);

    /// Adds the tiles of a character.
    void GetTileData(ICharacter character, List<BattleMapTileData> tiles);

    /// True for neighbours if the first tile connects to the second. Dragons have no neighbours.
    bool IsAdjacent(GridPosition actorPosition, GridPosition targetPosition);
    bool IsAdjacent(ICharacter? actor, ICharacter? target);
    bool IsAdjacent(ICharacter character, CharacterPositions targetPositions);
    bool IsAdjacent(CharacterPositions actorPositions, CharacterPositions targetPositions);

    /// Fills the list anew, also with tiles on which somebody stands.
    void GetAdjacentPositions(GridPosition position, List<GridPosition> result);
    void GetAdjacentPositions(ICharacter character, List<GridPosition> result);
}
