using Game.Battles.Execution;
using Game.Characters;

namespace Game.Battles.Targets;

/// Which of the chosen characters an action spares.
public abstract class BattleAtomicActionTargetSelectionFilter
{
    /// Whether the answer may change with the tile from which the actor acts.
    public virtual bool DependsOnActorTile => true;

    public abstract bool IsTargetValid(ICharacter character, CharacterAbilityExecutionDTO dto);
}
