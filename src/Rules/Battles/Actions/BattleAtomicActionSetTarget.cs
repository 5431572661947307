/*
 * Redirects the ability without affecting anyone. The strategy fills dto.Targets, and the first
 * entry becomes the aim that later actions read. Execution and prediction do the same, so that the
 * predictions of later actions start from the new aim as well.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Targets;
using Game.Characters;

namespace Game.Battles.Actions;

/// Sets a new target for the rest of the ability.
public sealed class BattleAtomicActionSetTarget : BattleAtomicAction, ITargetSelectionStrategyHolder
{
    public required BattleAtomicActionTargetSelectionStrategy targetSelectionStrategy { get; init; }

    public BattleAtomicActionTargetSelectionStrategy TargetSelectionStrategy => targetSelectionStrategy;
    public override bool DependsOnActorTile => targetSelectionStrategy.DependsOnActorTile;

    public override ICharacter? FindOwnTarget(CharacterAbilityExecutionDTO dto)
        => targetSelectionStrategy.FindOwnTarget(dto, CharacterAbilityExecutionDTO.CanBeTargeted);

    public override ValueTask Execute(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        targetSelectionStrategy.SelectTargets(dto, dto.Targets, CharacterAbilityExecutionDTO.CanBeTargeted);
        // Further targets are ignored. If none is found, the pattern fails and the previous aim
        // stays in force.
        if (dto.Targets is [var first, ..]) dto.Aim(first);
        return default;
    }

    public override void PredictResult(CharacterAbilityExecutionDTO dto, ActionPredictionResult result, bool isActionGuaranteed)
    {
        targetSelectionStrategy.SelectPredictionTargets(dto, dto.Targets, CharacterAbilityExecutionDTO.CanBeTargeted);
        if (dto.Targets is [var first, ..]) dto.Aim(first);
    }
}
