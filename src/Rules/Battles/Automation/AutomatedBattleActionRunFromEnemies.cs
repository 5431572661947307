using Game.Battles.Control;
using Game.Characters;

namespace Game.Battles.Automation;

/// Wants to be far away.
public sealed class AutomatedBattleActionRunFromEnemies : AutomatedBattleAction
{
    public override ModifierType ForcedControlledModifier => ModifierType.RunFromEnemies;

    public override BattlePlayerAbilityInput? Decide(ICharacter character, bool hasMovement, AutomatedBattleActionUtils utils)
    {
        utils.Battle.Planner.PlanFor(character, hasMovement);
        return utils.Battle.Planner.FindRefuge() is { } refuge ? utils.MoveActionByTarget(character, refuge) : null;
    }
}
