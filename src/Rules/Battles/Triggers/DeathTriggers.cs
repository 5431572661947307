/*
 * Defines triggers for deaths, of which those on own events rely on the caller alone, while the
 * general one checks the target's team and type.
 */
using Game.Battles.Conditions;
using Game.Battles.Deltas;
using Game.Characters;

namespace Game.Battles.Triggers;

public sealed class BattleTriggerOnMySummonedMinionDied() : BattleTriggerOnOwnEvent(0.2f);
public sealed class BattleTriggerOnFirstEnemyDeathInRoundByThisActor() : BattleTriggerOnOwnEvent(0.25f);

public sealed class BattleTriggerOnCharacterDeath() : BattleTriggerOnTeamEvent(0.9f)
{
    public ConditionCharacterType characterType { get; init; }
    /// <summary>
    /// Runs after the base class has ruled out a null target and a wrong team, so both settings
    /// must fit.
    /// </summary>
    protected override bool IsEventFit(ICharacter actor, ICharacter target, BattleEngineDelta? delta) => characterType.DoesCharacterFit(target);
}
