using Game.Battles.Execution;
using Game.Characters;

namespace Game.Battles.Targets;

/// Leaves out some of the chosen characters.
public abstract class BattleAtomicActionTargetSelectionFilter
{
    /// Whether the answer may change with the tile from which the actor acts.
    public virtual bool DependsOnActorTile => true;

    public abstract bool IsTargetValid(ICharacter character, CharacterAbilityExecutionDTO dto);
}
