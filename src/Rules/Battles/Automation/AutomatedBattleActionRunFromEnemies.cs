using Game.Battles.Control;
using Game.Characters;

namespace Game.Battles.Automation;

/// Wants to be far away.
public sealed class AutomatedBattleActionRunFromEnemies : AutomatedBattleAction
{
    public override ModifierType ForcedControlledModifier => ModifierType.RunFromEnemies;

    public override BattlePlayerAbilityInput? Decide(ICharacter character, bool hasMovement, AutomatedBattleActionUtils utils)
    {
        var plans = utils.PlanFor(character, hasMovement);
        return plans.FindSafestTile() is { } refuge ? utils.MoveActionByTarget(plans, refuge) : null;
    }
}
