/*
 * Classifies abilities by how they pick targets. GetAbilityType walks the steps and their actions
 * in order, and TypeOf translates the class of each action's selection strategy into a targeting
 * type. The first known type wins, so the order of actions in the data decides the result.
 */
using Game.Battles.Actions;
using Game.Battles.Targets;

namespace Game.Characters.Abilities;

/// The targets of an ability, as described to the player.
public enum AbilityTargetingType { Unknown, Adjacent, AOE, AllInRange, Mass, Self, Single, Chain, Piercing, LineToTarget }

public static class AbilityTargetingExtensions
{
    extension(CharacterAbilityBase ability)
    {
        /// The targeting type of the ability, determined by its first action that has targets. With damagingActionsOnly, other actions are ignored.
        public AbilityTargetingType GetAbilityType(bool damagingActionsOnly)
        {
            // An action with an unknown strategy is passed over and the search goes on. If an
            // ability first targets its user with a harmless action and then attacks adjacent
            // enemies, the result is Self, or Adjacent with damagingActionsOnly.
            foreach (var step in ability.Steps)
                foreach (var action in step.Actions)
                    if (action is BattleAtomicActionTargeted targeted
                        && TypeOf(targeted.TargetSelectionStrategy) is not AbilityTargetingType.Unknown and var type
                        && (!damagingActionsOnly || action is BattleAtomicActionAttack or BattleAtomicActionChangeHealth { IsDamaging: true })) return type;
            return AbilityTargetingType.Unknown;
        }

        // Asking for Unknown is true for an ability without any damaging action of a known type.
        public bool IsAttackingActionOfTargetingType(AbilityTargetingType type) => ability.GetAbilityType(true) == type;
    }

    /// <summary>
    /// A missing strategy also gives Unknown. A new strategy class needs a case here, or
    /// GetAbilityType skips its actions.
    /// </summary>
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
