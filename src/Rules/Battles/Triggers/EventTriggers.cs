using Game.Battles.Conditions;
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Characters;

namespace Game.Battles.Triggers;

/// Something happened to the actor, or through it. The event is only offered where it fits, so nothing is checked here.
public abstract class BattleTriggerOnOwnEvent(float powerMultiplier) : BattleTrigger
{
    public override float PowerMultiplier => powerMultiplier;
    public override bool IsValid(ICharacter actor, ICharacter? target, BattleEngineUtils utils, BattleEngineDelta? delta) => true;
}

/// Something happened to a member of a team, or through one. The event is offered to everybody.
public abstract class BattleTriggerOnTeamEvent(float powerMultiplier) : BattleTrigger
{
    public ConditionCharacterTeam team { get; init; }

    public override float PowerMultiplier => powerMultiplier;

    public sealed override bool IsValid(ICharacter actor, ICharacter? target, BattleEngineUtils utils, BattleEngineDelta? delta) =>
        target != null && team.DoCharactersFit(utils.BattleState, actor, target) && IsEventFit(actor, target, delta);

    protected virtual bool IsEventFit(ICharacter actor, ICharacter target, BattleEngineDelta? delta) => true;
}
