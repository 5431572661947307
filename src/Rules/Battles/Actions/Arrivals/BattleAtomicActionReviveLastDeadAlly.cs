/*
 * Keeps the base class's defaults: one eligible ally rises at or beside the actor's position.
 */
using Game.Characters.Abilities;

namespace Game.Battles.Actions.Arrivals;

public class BattleAtomicActionReviveLastDeadAlly : BattleAtomicActionReviveBase
{
    protected override UpgradeComponentId Upgrade => UpgradeComponentId.AtomicActionReviveLastDeadAlly;
}
