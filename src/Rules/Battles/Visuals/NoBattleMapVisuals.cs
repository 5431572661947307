/*
 * Lets battle code run without a display: methods draw nothing, and each returned task is already
 * complete, so awaiting it causes no delay. Queries give fixed answers. The one method with an
 * effect is SetupTutorialBlockingBg, which acts as if the player had clicked at once. Three of the
 * tutorial methods are virtual, so that a subclass can observe or replace them.
 */
using System.Numerics;
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Tutorials;

namespace Game.Battles.Visuals;

/// A battle display that does nothing, for simulated battles.
public class NoBattleMapVisuals : IBattleMapVisuals
{
    /// <summary>
    /// True from the start, so that code which waits for the map can go on.
    /// </summary>
    public bool IsMapLoaded => true;

    /// <summary>
    /// The same default position for every point, so the result says nothing about where the point
    /// lies.
    /// </summary>
    public GridPosition GetTilePosition(Vector2 point) => default;

    /// <summary>
    /// The default ValueTask is a successfully completed one. The token is ignored, so even a
    /// cancelled one doesn't lead to a cancelled task.
    /// </summary>
    public ValueTask DrawCharacter(ICharacter character, GridPosition position, bool isEnemy, CancellationToken cancellationToken) => default;
    public void RemoveCharacter(ICharacter character) { }
    public void CleanupDeadCharacters() { }
    public void ToggleCharacterAppearance(ICharacter character, bool isGrayScale) { }
    public void UpdateLookAtDirections(ICharacter character, Bounds2Int mapBounds) { }
    public void MakeCharacterLookAtCharacter(ICharacter character, ICharacter target) { }

    /// <summary>
    /// The default values of delayMS and focusBounds are declared only in the interface. Callers
    /// that hold this class by its own type must pass both.
    /// </summary>
    public ValueTask MoveCharacter(ICharacter character, CharacterMoveType moveType, GridPosition position, IReadOnlyList<GridPosition>? path,
        CancellationToken cancellationToken, int delayMS, Bounds2Int? focusBounds) => default;

    public void DrawHighlight(GridPosition position, BattleTileHighlightType highlightType, int layer) { }
    public void ClearHighlight(GridPosition position, int layer) { }
    public void ShowPrediction(ICharacter actor, ICharacter target, ActionPredictionResult? result) { }
    public void ClearAllPredictions() { }

    public ValueTask AnimateCharacterPerformAbility(ICharacter actor, IReadOnlyList<GridPosition> targets, CharacterAbilityBase ability,
        AbilityVfxBaseData? vfxData, CancellationToken cancellationToken) => default;
    public ValueTask AnimateTargetReaction(ICharacter target, CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken) => default;
    public ValueTask AnimateCharacterDeath(ICharacter character, CancellationToken cancellationToken) => default;
    public void AnimateCharacterCelebrate(ICharacter character) { }
    public ValueTask WaitForCharacterAnimationsToFinish(CancellationToken cancellationToken) => default;

    public void AnimateCharacterLabel(ICharacter character, HeroBattleLabelType labelType, int amount, int imageAmount, string? effect) { }
    public void AnimateCharacterAbilityLabel(ICharacter character, CharacterAbilityBase ability) { }
    public void AnimateCharacterStatusLabel(ICharacter character, CharacterStatusBaseData status, StatusAdditionResult result) { }

    public virtual void ShowTutorialHand(GridPosition position, HandPositions handPosition) { }
    public void ShowTutorialHandWorldPosition(Vector2 position, HandPositions handPosition) { }
    public void HideTutorialHand() { }
    public virtual void PulseTutorialHand() { }
    /// <summary>
    /// The callback runs before this method returns, so callers must have finished their own
    /// preparations by then. An override must also see to it that onBgClicked is called, or
    /// whatever waits for the click never continues.
    /// </summary>
    public virtual void SetupTutorialBlockingBg(Action onBgClicked, bool showHand) => onBgClicked();
}
