using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Characters;

namespace Game.Battles.Triggers;

/// The actor dies. What it sets off happens although its owner is dead.
public sealed class BattleTriggerOnSelfDeath : BattleTrigger
{
    public override float PowerMultiplier => 0.3f;
    public override bool IsValid(ICharacter actor, ICharacter? target, BattleEngineUtils utils, BattleEngineDelta? delta) => true;
}
