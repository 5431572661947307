using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Characters;

namespace Game.Battles.Triggers;

/// Triggered when the actor dies. Its effects are executed although the actor is dead.
public sealed class BattleTriggerOnSelfDeath : BattleTrigger
{
    public override float PowerMultiplier => 0.3f;
    public override bool IsValid(ICharacter actor, ICharacter? target, BattleEngineUtils utils, BattleEngineDelta? delta) => true;
}
