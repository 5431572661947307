using System.Numerics;
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Tutorials;

namespace Game.Battles.Visuals;

/// Displays the battle on the board. Each returned task completes when its animation has ended.
public interface IBattleMapVisuals
{
    bool IsMapLoaded { get; }

    /// The tile at a point of the stage. A point on a character's body counts as its tile. The position may lie outside of the map.
    GridPosition GetTilePosition(Vector2 point);

    ValueTask DrawCharacter(ICharacter character, GridPosition position, bool isEnemy, CancellationToken cancellationToken);
    void RemoveCharacter(ICharacter character);
    void CleanupDeadCharacters();
    void ToggleCharacterAppearance(ICharacter character, bool isGrayScale);
    void UpdateLookAtDirections(ICharacter character, Bounds2Int mapBounds);
    void MakeCharacterLookAtCharacter(ICharacter character, ICharacter target);

    /// Moves a character along the path. Without a path, or in an instant battle, places it immediately.
    ValueTask MoveCharacter(ICharacter character, CharacterMoveType moveType, GridPosition position, IReadOnlyList<GridPosition>? path,
        CancellationToken cancellationToken, int delayMS = 0, Bounds2Int? focusBounds = null);

    /// Draws a highlight; None removes it. Layer 1 is drawn below layer 0.
    void DrawHighlight(GridPosition position, BattleTileHighlightType highlightType, int layer);
    void ClearHighlight(GridPosition position, int layer);

    /// Shows the predicted result on the target. Of several predictions, the most informative one is shown until all are cleared.
    void ShowPrediction(ICharacter actor, ICharacter target, ActionPredictionResult? result);
    void ClearAllPredictions();

    ValueTask AnimateCharacterPerformAbility(ICharacter actor, IReadOnlyList<GridPosition> targets, CharacterAbilityBase ability,
        AbilityVfxBaseData? vfxData, CancellationToken cancellationToken);
    ValueTask AnimateTargetReaction(ICharacter target, CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken);
    ValueTask AnimateCharacterDeath(ICharacter character, CancellationToken cancellationToken);
    void AnimateCharacterCelebrate(ICharacter character);
    ValueTask WaitForCharacterAnimationsToFinish(CancellationToken cancellationToken);

    /// Shows a label of this type above the character. `amount` is the number in its text and `imageAmount` the one on its icon, 0 for none. `effect` is the
    /// name of a visual effect from battles/effects.json.
    void AnimateCharacterLabel(ICharacter character, HeroBattleLabelType labelType, int amount = 0, int imageAmount = 0, string? effect = null);
    void AnimateCharacterAbilityLabel(ICharacter character, CharacterAbilityBase ability);
    void AnimateCharacterStatusLabel(ICharacter character, CharacterStatusBaseData status, StatusAdditionResult result);

    void ShowTutorialHand(GridPosition position, HandPositions handPosition);
    void ShowTutorialHandWorldPosition(Vector2 position, HandPositions handPosition);
    void HideTutorialHand();

    /// Animates the tutorial's hand to remind the player of it, after he has clicked somewhere else.
    void PulseTutorialHand();

    /// Blocks all input until the player has clicked once.
    void SetupTutorialBlockingBg(Action onBgClicked, bool showHand);
}
