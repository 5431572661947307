/*
 * Moves the character to the reachable tile whose nearest enemy is the longest walk away.
 */
using Game.Battles.Control;
using Game.Characters;

namespace Game.Battles.Automation;

/// Moves as far away from enemies as possible.
public sealed class AutomatedBattleActionRunFromEnemies : AutomatedBattleAction
{
    public override ModifierType ForcedControlledModifier => ModifierType.RunFromEnemies;

    public override BattlePlayerAbilityInput? Decide(ICharacter character, bool hasMovement, AutomatedBattleActionUtils utils)
    {
        var planner = utils.PlanFor(character, hasMovement);
        // Null if no reachable tile beats his own; his turn is then skipped.
        return planner.FindSafestTile() is { } refuge ? utils.MoveActionByTarget(planner, refuge) : null;
    }
}
