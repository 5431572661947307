/*
 * Runs an action from target selection to the effect on each target. Execute selects and remembers
 * the targets, highlights them, and then either plays one animation before the effects or hands
 * over to ExecutePerHit, which repeats animation and effects for each hit. PredictResult follows
 * the same selection without animations or changes to the battle. The lists dto.Targets,
 * dto.ExtraTargets and dto.Highlights are shared working memory, refilled by each action, so
 * nothing in them should be expected to outlast it.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.Targets;
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Waiting;
using static Game.Battles.Execution.CharacterAbilityExecutionDTO;

namespace Game.Battles.Actions;

/// Base class of actions that affect all targets of a selection strategy. Subclasses define the effect on one target.
public abstract class BattleAtomicActionTargeted : BattleAtomicAction, ITargetSelectionStrategyHolder
{
    readonly IsTargetRelevant isRelevant, isRelevantForPrediction, isStillRelevantAfterHit;

    protected BattleAtomicActionTargeted()
    {
        // The delegates are created once, not for each selection. They call the subclass's
        // overrides, and none of them is invoked before construction is complete.
        isRelevant = IsTargetRelevant;
        isRelevantForPrediction = IsTargetRelevantForPrediction;
        isStillRelevantAfterHit = IsTargetStillRelevantAfterHit;
    }

    public required BattleAtomicActionTargetSelectionStrategy targetSelectionStrategy { get; init; }

    public BattleAtomicActionTargetSelectionStrategy TargetSelectionStrategy => targetSelectionStrategy;
    public override bool DependsOnActorTile => targetSelectionStrategy.DependsOnActorTile;
    public override ICharacter? FindOwnTarget(CharacterAbilityExecutionDTO dto) => targetSelectionStrategy.FindOwnTarget(dto, isRelevant);

    protected virtual bool ShouldAlwaysAnimateTargetCharacters => false;
    /// <summary>
    /// Read only for the animation type PerHit. Other types apply the effect once to each target.
    /// </summary>
    protected virtual int GetHitsCount(CharacterAbilityExecutionDTO dto, ICharacter? target) => 1;
    protected virtual int GetMaxTargetsCount(CharacterAbilityExecutionDTO dto) => int.MaxValue;
    protected virtual bool ShouldAnimateOnce(CharacterAbilityExecutionDTO dto) => true;
    protected virtual BattleTileHighlightType GetHighlightType(CharacterAbilityExecutionDTO dto) => BattleTileHighlightType.ActionHighlightNegative;

    protected virtual bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) =>
        CanBeTargeted(dto, potentialTarget);
    /// <summary>
    /// Asked by ExecutePerHit before each hit. A target that gets false is dropped for all
    /// remaining hits.
    /// </summary>
    protected virtual bool IsTargetStillRelevantAfterHit(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) => true;

    /// <summary>
    /// Gets a tile instead of a character, so an implementation has to look up who stands there
    /// now, and cope with nobody or a dead character.
    /// </summary>
    protected abstract ValueTask ExecuteSingleTarget(CharacterAbilityExecutionDTO dto, BattleMapTileData targetTileData, CancellationToken cancellationToken);
    protected abstract void PredictSingleTargetResult(CharacterAbilityExecutionDTO dto,
        BattleMapTileData targetTileData, ActionPredictionResult result, bool isActionGuaranteed);

    protected virtual ValueTask AnimateSingleTargetReaction(CharacterAbilityExecutionDTO dto, ICharacter target, CancellationToken cancellationToken) =>
        dto.Utils.BattleMapVisuals.AnimateTargetReaction(target, dto, cancellationToken);

    public override async ValueTask Execute(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        var targets = dto.Targets;
        // Removes what an earlier action left behind, so that its extra targets don't react to
        // this one.
        dto.ExtraTargets.Clear();
        targetSelectionStrategy.SelectTargets(dto, targets, isRelevant);
        RememberTargets(dto);
        // Without targets the action ends here, unless its visual effects are to be played in any
        // case.
        if (targets.Count == 0 && dto.VFXBaseData?.ShouldForceAnimations != true) return;

        ShowHighlights(dto);
        if (animationType == AnimationType.PerHit)
        {
            await ExecutePerHit(dto, cancellationToken);
            ClearHighlights(dto);
            return;
        }

        var animatesOnce = animationType == AnimationType.Once && ShouldAnimateOnce(dto);
        // The effects wait for the animation. TryStartAnimation can refuse, in which case the
        // effects follow directly.
        if (animatesOnce && !dto.Utils.BattleState.IsInstantBattle && dto.TryStartAnimation(this)) await OnAnimateAbilityOnAllTargets(dto, cancellationToken);
        ClearHighlights(dto);
        // An index is used because foreach would throw if the list changed while an effect is
        // awaited.
        for (var i = 0; i < targets.Count; i++)
        {
            await ExecuteSingleTarget(dto, targets[i], cancellationToken);
            cancellationToken.ThrowIfCancellationRequested();
        }
        // Reactions come after the effects, so characters that were killed by them don't react.
        if (animatesOnce) OnAnimateAllTargetsReaction(dto, cancellationToken);
    }

    public override void PredictResult(CharacterAbilityExecutionDTO dto, ActionPredictionResult result, bool isActionGuaranteed)
    {
        targetSelectionStrategy.SelectPredictionTargets(dto, dto.Targets, isRelevantForPrediction);
        RememberTargets(dto);
        for (var i = 0; i < dto.Targets.Count; i++) PredictSingleTargetResult(dto, dto.Targets[i], result, isActionGuaranteed);
    }

    /// For actions without a selected target: highlights the tiles in range, and the characters that would be affected.
    public void PopulateReach(CharacterAbilityExecutionDTO dto, Dictionary<GridPosition, BattleTileHighlightType> highlights)
    {
        if (targetSelectionStrategy is not BattleAtomicActionTargetSelectionStrategyArea { NeedsAim: false } area) return;
        var isHarmful = GetHighlightType(dto) == BattleTileHighlightType.ActionHighlightNegative;
        area.SelectHighlights(dto, [], dto.Targets);
        Mark(isHarmful ? BattleTileHighlightType.DangerZone : BattleTileHighlightType.ActionHighlightPositive);
        // Uses isRelevant instead of the prediction's filter, so that every character that could
        // be affected is marked and not just the selected one.
        area.SelectPredictionTargets(dto, dto.Targets, isRelevant);
        // Has to come second: it overwrites the range colour on the tiles of affected characters.
        Mark(isHarmful ? BattleTileHighlightType.ActionHighlightNegative : BattleTileHighlightType.ActionHighlightHeal);

        void Mark(BattleTileHighlightType highlight)
        {
            // Empty tiles are marked too. Only those of the actor are left out.
            foreach (var tile in dto.Targets)
                if (dto.Utils.BattleMapManager.GetCharacterOnTile(tile.Position) != dto.Character) highlights[tile.Position] = highlight;
        }
    }

    /// Plays the ability's animation on one target if `type` is the action's animationType, for example once for each target.
    protected async ValueTask OnAbilityAnimation(AnimationType type, CharacterAbilityExecutionDTO dto,
        GridPosition targetPosition, CancellationToken cancellationToken)
    {
        if (type != animationType || dto.Utils.BattleState.IsInstantBattle) return;
        // The result is ignored, since this animation has to play for each target, not just once.
        dto.TryStartAnimation(this);
        await AnimateCharacterAbility(dto, [targetPosition], cancellationToken);
    }

    protected async ValueTask OnTargetAnimation(AnimationType type, CharacterAbilityExecutionDTO dto, ICharacter target, CancellationToken cancellationToken)
    {
        if (type != animationType || !ShowsReactions(dto) || !target.IsAlive) return;
        await AnimateSingleTargetReaction(dto, target, cancellationToken);
        cancellationToken.ThrowIfCancellationRequested();
    }

    /// Stores the affected targets, so that later actions of the same ability can select them again. Stores an empty list if there are none.
    void RememberTargets(CharacterAbilityExecutionDTO dto)
    {
        var isSingle = targetSelectionStrategy.IsSingleTargetStrategy(dto);
        // The stricter limit wins. With a maximum of 3, a single-target strategy still keeps 1
        // target, any other up to 3.
        var limit = Math.Min(GetMaxTargetsCount(dto), isSingle ? 1 : int.MaxValue);
        if (dto.Targets.Count > limit) dto.Targets.RemoveRange(limit, dto.Targets.Count - limit);
        dto.ClearPreviousTargets(true, true);
        if (dto.Targets.Count > 0) dto.AddPreviousTargets(dto.Targets, isSingle);
    }

    /// True if the action's prediction includes this target. If the action affects only one of several possible targets, only the selected one is included.
    /// Null stands for an empty tile.
    bool IsTargetRelevantForPrediction(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget)
    {
        if (!IsTargetRelevant(dto, potentialTarget)) return false;
        // Empty tiles aren't narrowed down to the selected one, as there is no character to
        // compare.
        if (potentialTarget == null || !targetSelectionStrategy.IsSingleTargetStrategy(dto)) return true;
        // Compares characters, not tiles, so aiming at any tile of a big character selects it.
        return dto.Utils.BattleMapManager.GetCharacterOnTile(dto.BattleActionOption.targetPosition) == potentialTarget;
    }

    async ValueTask ExecutePerHit(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        var map = dto.Utils.BattleMapManager;
        // The counts are fixed before the first hit, so effects of the hits don't change them.
        // Tiles serve as keys, so each may occur only once among the targets.
        var hits = dto.Targets.ToDictionary(tile => tile, tile => GetHitsCount(dto, map.GetCharacterOnTile(tile.Position)));
        // With counts of 3 and 1 there are three rounds, and the second target is affected only in
        // the first. Without targets the maximum is 0 and no round takes place.
        for (var hit = 1; hit <= hits.Values.DefaultIfEmpty().Max(); hit++)
        {
            dto.Targets.RemoveAll(tile => !isStillRelevantAfterHit(dto, map.GetCharacterOnTile(tile.Position)));
            if (dto.Targets.Count == 0) return;

            await OnAnimateAbilityOnAllTargets(dto, cancellationToken);
            for (var i = 0; i < dto.Targets.Count; i++)
            {
                if (hits[dto.Targets[i]] < hit) continue;
                await ExecuteSingleTarget(dto, dto.Targets[i], cancellationToken);
                cancellationToken.ThrowIfCancellationRequested();
            }
            OnAnimateAllTargetsReaction(dto, cancellationToken);
        }
    }

    async ValueTask OnAnimateAbilityOnAllTargets(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        if (dto.Utils.BattleState.IsInstantBattle) return;
        // Tiles of dead characters are left out of the animation, while empty tiles stay in
        // because they can be targets themselves.
        var positions = dto.Targets.Select(tile => tile.Position)
            .Where(position => dto.Utils.BattleMapManager.GetCharacterOnTile(position) is null or { IsAlive: true }).ToArray();
        var animation = dto.Utils.BattleMapVisuals.AnimateCharacterPerformAbility(dto.Character, positions, dto.Ability, dto.VFXBaseData, cancellationToken);
        // The animation may run on in the background only if the battle allows it, the subclass
        // doesn't insist on it and the step is no strike. Otherwise the effects wait for its end.
        if (dto.Utils.BattleState.ShouldNotAwaitCharacterAnimations && !ShouldAlwaysAnimateTargetCharacters && !dto.DoesStepStrike) animation.Forget();
        else await animation;
        cancellationToken.ThrowIfCancellationRequested();
    }

    /// Starts the animations with which the targets react to the action, such as flinching, without waiting for them.
    void OnAnimateAllTargetsReaction(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        if (ShowsReactions(dto))
        {
            foreach (var tile in dto.Targets)
                if (dto.Utils.BattleMapManager.GetCharacterOnTile(tile.Position) is { IsAlive: true } target)
                    AnimateSingleTargetReaction(dto, target, cancellationToken).Forget();
            if (dto.Character.IsAlive)
                foreach (var target in dto.ExtraTargets.TakeWhile(target => target.IsAlive))
                    AnimateSingleTargetReaction(dto, target, cancellationToken).Forget();
        }
        // Cleared even if no reactions are shown, so that the next hit collects its own extra
        // targets.
        dto.ExtraTargets.Clear();
    }

    /// True if the targets' reactions, such as flinching, are shown together with the action. False for chain effects, which show each reaction when they
    /// reach the target, and for instant battles.
    static bool ShowsReactions(CharacterAbilityExecutionDTO dto) => !dto.Utils.BattleState.IsInstantBattle
        && dto.VFXBaseData?.projectileType != AbilityVfxBaseData.ProjectileType.Chain;

    void ShowHighlights(CharacterAbilityExecutionDTO dto)
    {
        // Comes before the return, so that ClearHighlights finds an empty list if nothing is
        // drawn.
        dto.Highlights.Clear();
        var type = GetHighlightType(dto);
        if (dto.Utils.BattleState.IsInstantBattle || type == BattleTileHighlightType.None) return;
        // The drawn tiles stay in dto.Highlights, because ClearHighlights removes exactly those,
        // even if the targets have changed since.
        targetSelectionStrategy.SelectHighlights(dto, dto.Targets, dto.Highlights);
        foreach (var tile in dto.Highlights) dto.Utils.BattleMapVisuals.DrawHighlight(tile.Position, type, 0);
    }

    static void ClearHighlights(CharacterAbilityExecutionDTO dto)
    {
        foreach (var tile in dto.Highlights) dto.Utils.BattleMapVisuals.ClearHighlight(tile.Position, 0);
        dto.Highlights.Clear();
    }
}
