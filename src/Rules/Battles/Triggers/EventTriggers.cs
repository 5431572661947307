using Game.Battles.Conditions;
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Characters;

namespace Game.Battles.Triggers;

/// Something happened to, or through, the actor. Whoever raises the event has seen to it that it fits.
public abstract class BattleTriggerOnOwnEvent(float powerMultiplier) : BattleTrigger
{
    public override float PowerMultiplier => powerMultiplier;
    public override bool IsValid(ICharacter actor, ICharacter? target, BattleEngineUtils utils, BattleEngineDelta? delta) => true;
}

/// Something happened to, or through, somebody of a team. Everybody hears of it.
public abstract class BattleTriggerOnTeamEvent(float powerMultiplier) : BattleTrigger
{
    public ConditionCharacterTeam team { get; init; }

    public override float PowerMultiplier => powerMultiplier;

    public sealed override bool IsValid(ICharacter actor, ICharacter? target, BattleEngineUtils utils, BattleEngineDelta? delta) =>
        target != null && team.DoCharactersFit(utils.BattleState, actor, target) && IsEventFit(actor, target, delta);

    protected virtual bool IsEventFit(ICharacter actor, ICharacter target, BattleEngineDelta? delta) => true;
}
