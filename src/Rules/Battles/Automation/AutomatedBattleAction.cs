using Game.Battles.Control;
using Game.Characters;

namespace Game.Battles.Automation;

/// What a character does while a status has taken its will.
public abstract class AutomatedBattleAction
{
    public abstract ModifierType ForcedControlledModifier { get; }

    /// Null when there is nothing that it could do; its turn is then over.
    public abstract BattlePlayerAbilityInput? Decide(ICharacter character, bool hasMovement, AutomatedBattleActionUtils utils);
}
