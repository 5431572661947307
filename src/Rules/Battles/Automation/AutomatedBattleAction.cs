using Game.Battles.Control;
using Game.Characters;

namespace Game.Battles.Automation;

/// The behaviour of a character that is controlled by a status.
public abstract class AutomatedBattleAction
{
    public abstract ModifierType ForcedControlledModifier { get; }
    public IReadOnlyList<AutomatedBattleActionCondition> conditions { get; init; } = [];

    public bool CheckConditions(AutomatedBattleActionUtils utils) => conditions.All(condition => condition.CheckCondition(utils));

    /// Chooses the action. Null if the character can do nothing; his turn ends then.
    public abstract BattlePlayerAbilityInput? Decide(ICharacter character, bool hasMovement, AutomatedBattleActionUtils utils);
}
