using Game.Battles.Conditions;
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Characters;

namespace Game.Battles.Triggers;

/// Base class of triggers that start an ability when something happens to its owner or through him, such as his own attack. The battle only reports events of
/// this character to them, so IsValid is always true.
public abstract class BattleTriggerOnOwnEvent(float powerMultiplier) : BattleTrigger
{
    public override float PowerMultiplier => powerMultiplier;
    public override bool IsValid(ICharacter actor, ICharacter? target, BattleEngineUtils utils, BattleEngineDelta? delta) => true;
}

/// Base class of triggers for events that concern a character of a certain team, such as a melee attack or a new status. The team is relative to the
/// character who has the trigger.
public abstract class BattleTriggerOnTeamEvent(float powerMultiplier) : BattleTrigger
{
    public ConditionCharacterTeam team { get; init; }

    public override float PowerMultiplier => powerMultiplier;

    public sealed override bool IsValid(ICharacter actor, ICharacter? target, BattleEngineUtils utils, BattleEngineDelta? delta) =>
        target != null && team.DoCharactersFit(utils.BattleState, actor, target) && IsEventFit(actor, target, delta);

    protected virtual bool IsEventFit(ICharacter actor, ICharacter target, BattleEngineDelta? delta) => true;
}
