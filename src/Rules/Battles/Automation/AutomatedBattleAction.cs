using Game.Battles.Control;
using Game.Characters;

namespace Game.Battles.Automation;

/// What a character does while a status has taken its will.
public abstract class AutomatedBattleAction
{
    public abstract ModifierType ForcedControlledModifier { get; }
    public IReadOnlyList<AutomatedBattleActionCondition> conditions { get; init; } = [];

    public bool CheckConditions(AutomatedBattleActionUtils utils) => conditions.All(condition => condition.CheckCondition(utils));

    /// Null when there is nothing that it could do; its turn is then over.
    public abstract BattlePlayerAbilityInput? Decide(ICharacter character, bool hasMovement, AutomatedBattleActionUtils utils);
}
