using Game.Battles.States;
using Game.Characters;
using Game.Characters.Definitions;

namespace Game.Battles.Map;

/// The map of a running battle with the positions of all characters. The interface is split into files by topic.
public partial interface IBattleMapManager
{
    /// Raised when a character was placed or moved, with its new tiles.
    event Action<ICharacter, CharacterPositions>? OnCharacterPositionChanged;

    BattleMapData BattleMapData { get; }

    /// The area of the current wave. Tiles outside can't be used.
    Bounds2Int MapBounds { get; }

    /// True while characters move between two waves.
    bool ShouldIgnoreMapBounds { get; set; }

    /// The positions of all characters. The same object as long as no character moves.
    Placements Placements { get; }

    void InitializeWave(int wave);
    void AddCharacterToMap(ICharacter character, GridPosition origin);
    void SetCharacterPosition(ICharacter character, GridPosition origin);
    void SwitchCharactersPositions(ICharacter actor, ICharacter target);

    /// Removes a character from its tiles. Dead characters remember them until the next wave.
    void RemoveCharacter(ICharacter character);

    CharacterPositions GetCharacterPositions(ICharacter character);
    ICharacter? GetCharacterOnTile(GridPosition position);
    bool CanTileBeOccupied(GridPosition position);

    /// True if all tiles that the character would cover are free.
    bool HasRoom(ICharacter character, GridPosition origin);
    bool HasRoom(CharacterBaseData definition, GridPosition origin, ICharacter? character = null);
    BattleMapTileData? GetTileData(GridPosition position, bool allowDragons = false);

    /// Adds the tiles that the character covers to the list.
    void GetTileData(ICharacter character, List<BattleMapTileData> tiles);

    /// True if a walker can step from the first tile to the second. Always false for dragons.
    bool IsAdjacent(GridPosition actorPosition, GridPosition targetPosition);
    bool IsAdjacent(ICharacter? actor, ICharacter? target);
    bool IsAdjacent(ICharacter character, CharacterPositions targetPositions);
    bool IsAdjacent(CharacterPositions actorPositions, CharacterPositions targetPositions);

    /// Replaces the list's content with the neighbouring tiles, including occupied ones.
    void GetAdjacentPositions(GridPosition position, List<GridPosition> result);
    void GetAdjacentPositions(ICharacter character, List<GridPosition> result);
}
