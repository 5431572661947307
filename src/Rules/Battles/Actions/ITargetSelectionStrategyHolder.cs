/*
 * Gives read access to an object's target selection strategy, which may be null.
 */
using Game.Battles.Targets;

namespace Game.Battles.Actions;

public interface ITargetSelectionStrategyHolder
{
    BattleAtomicActionTargetSelectionStrategy? TargetSelectionStrategy { get; }
}
