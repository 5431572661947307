using Game.Battles.Execution;
using Game.Characters;

namespace Game.Battles.Targets;

/// Excludes some of an action's targets.
public abstract class BattleAtomicActionTargetSelectionFilter
{
    /// True if it can depend on the actor's tile whether this filter excludes a target.
    public virtual bool DependsOnActorTile => true;

    public abstract bool IsTargetValid(ICharacter character, CharacterAbilityExecutionDTO dto);
}
