using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Map;

/// The part that determines which tiles of the battle map are highlighted. Its methods write their results into the dictionaries that the caller passes.
public partial interface IBattleMapManager
{
    void PopulateMovementTiles(ICharacter character, Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile);

    /// Finds the tiles on which an ability can be used. For each of them, also determines the best path to a tile from which to use it, and the predicted
    /// result. If hasMovement is false, the character can only use it from his current tile.
    void PopulateAvailableAbilityTiles(ICharacter character, CharacterAbility ability, bool hasMovement,
        Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile, Dictionary<GridPosition, BattleActionOption> actionOptionPerTarget,
        Dictionary<GridPosition, ActionPredictionResult>? predictionResultPerTarget);

    /// Finds the tiles on which an ability can be used from a tile to which the character would move first.
    void PopulateAvailableInstantAbilityTilesOnly(ICharacter character, CharacterAbility ability, GridPosition standPosition,
        Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile, Dictionary<GridPosition, BattleActionOption> actionOptionPerTarget,
        Dictionary<GridPosition, ActionPredictionResult>? predictionResultPerTarget);

    void PopulateActionConfirmationTiles(ICharacter character, CharacterAbility ability, BattleActionOption actionOption,
        Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile);

    /// Marks the tiles that a character could attack in this turn as a danger zone in the given dictionary.
    void PopulateDangerZoneTiles(ICharacter character, Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile);
    void PopulateMassAbilityDangerZoneTiles(ICharacter character, CharacterAbility ability,
        Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile,
        IReadOnlyDictionary<GridPosition, BattleTileHighlightType> negatingHighlightPerTile);

    /// Finds the tiles in range of an ability from the character's position, and the characters it would hit.
    void PopulateReachTiles(ICharacter character, CharacterAbility ability, Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile);

    void PopulateCharacterTiles(IEnumerable<ICharacter> characters, BattleTileHighlightType highlightType, BattleTileHighlightType otherHighlightType,
        Predicate<ICharacter> predicate, Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile);
    void PopulateActiveCharacterTiles(ICharacter character, Dictionary<GridPosition, BattleTileHighlightType> highlightPerTile);

    /// Rates a tile for the auto-battle. A higher number is better. isInstant adds a small bonus for staying on the tile. characterForTeamCheck is the
    /// summoner of a minion that isn't summoned yet, who determines its side.
    float CalcLocationPredictionScore(GridPosition actingPosition, bool isInstant,
        ICharacter actor, CharacterAbility? ability, ICharacter? characterForTeamCheck = null);
}
