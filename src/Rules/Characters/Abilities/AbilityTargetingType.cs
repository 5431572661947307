using Game.Battles.Actions;
using Game.Battles.Targets;

namespace Game.Characters.Abilities;

/// How many an ability meets, as players see it.
public enum AbilityTargetingType { Unknown, Adjacent, AOE, AllInRange, Mass, Self, Single, Chain, Piercing, LineToTarget }

public static class AbilityTargetingTypeExtensions
{
    extension(CharacterAbilityBase ability)
    {
        /// The first targeted action tells.
        public AbilityTargetingType GetAbilityType(bool damagingActionsOnly) => ability.Steps.SelectMany(step => step.Actions)
            .OfType<BattleAtomicActionTargeted>()
            .Where(action => !damagingActionsOnly || action is BattleAtomicActionAttack or BattleAtomicActionChangeHealth { IsDamaging: true })
            .Select(action => TypeOf(action.TargetSelectionStrategy))
            .FirstOrDefault(type => type != AbilityTargetingType.Unknown);

        public bool IsAttackingActionOfTargetingType(AbilityTargetingType type) => ability.GetAbilityType(true) == type;
    }

    static AbilityTargetingType TypeOf(BattleAtomicActionTargetSelectionStrategy strategy) => strategy switch
    {
        BattleAtomicActionTargetSelectionStrategyAdjacent => AbilityTargetingType.Adjacent,
        BattleAtomicActionTargetSelectionStrategyAoe => AbilityTargetingType.AOE,
        BattleAtomicActionTargetSelectionStrategyAllWithinRange => AbilityTargetingType.AllInRange,
        BattleAtomicActionTargetSelectionStrategyMass => AbilityTargetingType.Mass,
        BattleAtomicActionTargetSelectionStrategySelf => AbilityTargetingType.Self,
        BattleAtomicActionTargetSelectionStrategySingle => AbilityTargetingType.Single,
        BattleAtomicActionTargetSelectionStrategyChain => AbilityTargetingType.Chain,
        BattleAtomicActionTargetSelectionStrategyPiercingRange => AbilityTargetingType.Piercing,
        BattleAtomicActionTargetSelectionStrategyLineToTarget => AbilityTargetingType.LineToTarget,
        _ => AbilityTargetingType.Unknown,
    };
}
