/*
 * Answers an attack with one of the actor's own abilities. IsAbilityValid narrows the choice by
 * range, Execute first checks whether retaliation is blocked, and the base class does the rest.
 */
using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Actions;

/// Strikes back at an attacker, if the actor has an attack of the accepted range (melee, ranged or any) that reaches him.
public sealed class BattleAtomicActionRetaliate : BattleAtomicActionAttackWithDefaultAbility
{
    public enum AcceptedRangeType { Melee, Ranged, Any }

    public AcceptedRangeType acceptedRangeType { get; init; } = AcceptedRangeType.Any;

    protected override bool ShouldSkipAutoActionBlock => false;

    /// <summary>
    /// MeleeAndRanged satisfies both narrow settings, while abilities with the range Any or
    /// Unlimited count as ranged but not as melee.
    /// </summary>
    protected override bool IsAbilityValid(CharacterAbility ability) => acceptedRangeType switch
    {
        AcceptedRangeType.Melee => ability.RangeType is CharacterAbilityRangeType.Melee or CharacterAbilityRangeType.MeleeAndRanged,
        AcceptedRangeType.Ranged => ability.RangeType is CharacterAbilityRangeType.Ranged or CharacterAbilityRangeType.Any
            or CharacterAbilityRangeType.Unlimited or CharacterAbilityRangeType.MeleeAndRanged,
        AcceptedRangeType.Any => true,
        _ => throw new ArgumentOutOfRangeException(nameof(ability), acceptedRangeType, null),
    };

    /// <summary>
    /// A blocked retaliation ends as a completed task without any effect. If no target is set, the
    /// comparison with true fails and the base class decides.
    /// </summary>
    public override ValueTask Execute(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken) =>
        dto.Character.ContextData.ArePassivesBlocked || dto.BattleActionOption.target?.DoesBlockRetaliation == true
            ? default : base.Execute(dto, cancellationToken);
}
