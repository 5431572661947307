using Game.Battles.Execution;
using Game.Characters;

namespace Game.Battles.Targets;

/// Excludes some of an action's targets.
public abstract class BattleAtomicActionTargetSelectionFilter
{
    /// True if the filter's result can depend on the tile on which the actor stands.
    public virtual bool DependsOnActorTile => true;

    public abstract bool IsTargetValid(ICharacter character, CharacterAbilityExecutionDTO dto);
}
