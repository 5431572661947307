using System.Numerics;
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Tutorials;

namespace Game.Battles.Visuals;

/// What the rules tell the board to show. A task ends when the described work is done.
public interface IBattleMapVisuals
{
    bool IsMapLoaded { get; }

    /// The tile at a point of the stage; the body of a character counts as its tile. It may lie off the map.
    GridPosition GetTilePosition(Vector2 point);

    ValueTask DrawCharacter(ICharacter character, GridPosition position, bool isEnemy, CancellationToken cancellationToken);
    void RemoveCharacter(ICharacter character);
    void CleanupDeadCharacters();
    void ToggleCharacterAppearance(ICharacter character, bool isGrayScale);
    void UpdateLookAtDirections(ICharacter character, Bounds2Int mapBounds);
    void MakeCharacterLookAtCharacter(ICharacter character, ICharacter target);

    /// Without a path, or in an instant battle, the character is put in its place at once.
    ValueTask MoveCharacter(ICharacter character, CharacterMoveType moveType, GridPosition position, IReadOnlyList<GridPosition>? path,
        CancellationToken cancellationToken, int delayMS = 0, Bounds2Int? lookToTheMiddleOf = null);

    /// Layer 1 lies under layer 0; None clears the tile.
    void DrawHighlight(GridPosition position, BattleTileHighlightType highlightType, int layer);
    void ClearHighlight(GridPosition position, int layer);

    /// Of several predictions for one target, the one that tells most is shown until all are cleared.
    void ShowPrediction(ICharacter actor, ICharacter target, ActionPredictionResult? result);
    void ClearAllPredictions();

    ValueTask AnimateCharacterPerformAbility(ICharacter actor, IReadOnlyList<GridPosition> targets, CharacterAbilityBase ability,
        AbilityVfxBaseData? vfxData, CancellationToken cancellationToken);
    ValueTask AnimateTargetReaction(ICharacter target, CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken);
    ValueTask AnimateCharacterDeath(ICharacter character, CancellationToken cancellationToken);
    void AnimateCharacterCelebrate(ICharacter character);
    ValueTask WaitForCharacterAnimationsToFinish(CancellationToken cancellationToken);

    /// The effect is the name of one in battles/effects.json.
    void AnimateCharacterLabel(ICharacter character, HeroBattleLabelType labelType, int amount = 0, int imageAmount = 0, string? effect = null);
    void AnimateCharacterAbilityLabel(ICharacter character, CharacterAbilityBase ability);
    void AnimateCharacterStatusLabel(ICharacter character, CharacterStatusBaseData status, StatusAdditionResult result);

    void ShowTutorialHand(GridPosition position, HandPositions handPosition);
    void ShowTutorialHandWorldPosition(Vector2 position, HandPositions handPosition);
    void HideTutorialHand();

    /// Called when the player has touched something else: the hand beckons.
    void BeckonWithTutorialHand();

    /// Blocks everything until the player has tapped once.
    void SetupTutorialBlockingBg(Action onBgClicked, bool showHand);
}
