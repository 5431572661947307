/*
 * Narrows down a reported death by two settings that must both fit: characterType is checked on
 * the target and teamTurn on the trigger's owner. Who caused the death isn't checked here, so the
 * caller must ask only at the right event.
 */
using Game.Battles.Conditions;
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Characters;

namespace Game.Battles.Triggers;

public sealed class BattleTriggerOnEnemyDeathByThisActor : BattleTrigger
{
    public ConditionCharacterType characterType { get; init; }
    public ConditionTeamTurn teamTurn { get; init; }

    public override float PowerMultiplier => 0.5f;

    public override bool IsValid(ICharacter actor, ICharacter? target, BattleEngineUtils utils, BattleEngineDelta? delta) =>
        characterType.DoesCharacterFit(target) && teamTurn.DoesCharacterFit(actor, utils.BattleState);
}
