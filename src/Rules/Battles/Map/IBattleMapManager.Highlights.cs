using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Map;

/// What the player sees on the tiles. The tables belong to the caller.
public partial interface IBattleMapManager
{
    void PopulateMovementTiles(ICharacter character, Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile);

    /// Where an ability can be aimed, with the best way to do it and what it would do.
    void PopulateAvailableAbilityTiles(ICharacter character, CharacterAbility ability, bool hasMovement,
        Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile, Dictionary<GridPosition, BattleActionOption> actionOptionPerTarget,
        Dictionary<GridPosition, ActionPredictionResult>? predictionResultPerTarget);

    /// The same from a tile that the character would go to first.
    void PopulateAvailableInstantAbilityTilesOnly(ICharacter character, CharacterAbility ability, GridPosition standPosition,
        Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile, Dictionary<GridPosition, BattleActionOption> actionOptionPerTarget,
        Dictionary<GridPosition, ActionPredictionResult>? predictionResultPerTarget);

    void PopulateActionConfirmationTiles(ICharacter character, CharacterAbility ability, BattleActionOption actionOption,
        Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile);

    /// The tiles that a character could strike in this turn.
    void PopulateDangerZoneTiles(ICharacter character, Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile);
    void PopulateMassAbilityDangerZoneTiles(ICharacter character, CharacterAbility ability,
        Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile, IReadOnlyDictionary<GridPosition, BattleTileHighlightType> negatingHighlightPerTile);

    /// The tiles that an ability reaches from where the character stands, and whom it would hit.
    void PopulateReachTiles(ICharacter character, CharacterAbility ability, Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile);

    void PopulateCharacterTiles(IEnumerable<ICharacter> characters, BattleTileHighlightType highlightType, BattleTileHighlightType otherHighlightType,
        Predicate<ICharacter> predicate, Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile);
    void PopulateActiveCharacterTiles(ICharacter character, Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile);

    /// What standing on a tile is worth to a character that plays by itself. A summoned one is judged before it is there,
    /// by the side of its summoner.
    float CalcLocationPredictionScore(GridPosition actingPosition, bool isInstant, ICharacter actor, CharacterAbility? ability, ICharacter? characterForTeamCheck = null);
}
