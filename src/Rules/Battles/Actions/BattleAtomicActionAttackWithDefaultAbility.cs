using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.Targets;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;

namespace Game.Battles.Actions;

/// Makes the actor use the first of his own attacks that reaches the target.
public class BattleAtomicActionAttackWithDefaultAbility : BattleAtomicAction, ITargetSelectionStrategyHolder
{
    /// Chooses the target. Null keeps the ability's target.
    public BattleAtomicActionTargetSelectionStrategy? targetSelectionStrategy { get; init; }

    /// True if the actor may attack the same target several times within one action.
    public bool skipAutoActionBlock { get; init; }

    public BattleAtomicActionTargetSelectionStrategy? TargetSelectionStrategy => targetSelectionStrategy;
    protected virtual bool ShouldSkipAutoActionBlock => skipAutoActionBlock;
    protected virtual bool IsAbilityValid(CharacterAbility ability) => true;

    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => 1;

    public override async ValueTask Execute(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        if (targetSelectionStrategy == null)
        {
            await Strike(dto, cancellationToken);
            return;
        }
        targetSelectionStrategy.SelectTargets(dto, dto.Targets, CharacterAbilityExecutionDTO.CanBeTargeted);
        var count = targetSelectionStrategy is BattleAtomicActionTargetSelectionStrategyTargetsByScoreBase ? Math.Min(1, dto.Targets.Count) : dto.Targets.Count;
        for (var i = 0; i < count; i++)
        {
            dto.Aim(dto.Targets[i]);
            await Strike(dto, cancellationToken);
        }
    }

    /// Adds nothing, since this attack can't be predicted.
    public override void PredictResult(CharacterAbilityExecutionDTO dto, ActionPredictionResult result, bool isActionGuaranteed) { }

    async ValueTask Strike(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        var (actor, map) = (dto.Character, dto.Utils.BattleMapManager);
        if (!dto.CanUseOtherAbilities || dto.BattleActionOption.target is not { IsAlive: true, IsInteractable: true } target
            || map.IsCharmedBy(actor, target)) return;
        if (!ShouldSkipAutoActionBlock && !TryBlock(dto, actor, target)) return;

        var (from, to) = (map.GetCharacterPositions(actor), map.GetCharacterPositions(target));
        foreach (var ability in dto.Utils.AtomicActionUtils.GetAvailableAbilitiesByCategory(actor, AbilityCategory.Harmful, false))
        {
            if (!IsAbilityValid(ability) || map.CalcTargetReachability(actor, from, to,
                ability.RangeType, ability.Category, ability) != TargetReachability.InReach) continue;
            dto.Utils.DeltaManager.Delta.IsAutoAbilityExecution = true;
            await ability.Execute(dto.CopyWithAbility(ability), cancellationToken);
            return;
        }
    }

    /// Prevents endless mutual retaliation: the actor may attack this target only once within an action. True if he may attack it now; further attacks are
    /// then blocked.
    static bool TryBlock(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target)
    {
        if (dto.Utils.Content.TechnicalCharacterStatuses?.blockSourceFromAutoActionStatus is not { } block) return true;
        if (target.ContextData.GetStatusByName(block.DisplayName)?.Sources.Exists(source => source.character == actor) == true) return false;
        dto.Utils.AtomicActionUtils.AddStatusToCharacter(dto, actor, target, block, 0, StatusLifespan.DuringCurrentAction, false, true);
        return true;
    }
}
