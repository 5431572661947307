/*
 * Builds the list of reactions to an action, with new objects on each call that share the given
 * battle and so its state. The place in the list decides what a reaction finds: health triggers,
 * for example, have run by the time OnDeathTrigger checks who is alive.
 */
using Game.Battles.Flow;

namespace Game.Battles.Reactions;

public static class PostActionTriggerFactory
{
    /// Creates the triggers in the order in which they run after every action. The order affects results.
    public static IBattleEngineTrigger[] Create(BattleEngineUtils battle) =>
    [
        new OnEnemyEnteredRangeTrigger(battle),
        new OnCharacterBecameAdjacentTrigger(battle),
        new OnAttackTrigger(battle),
        new OnCriticalHitTriggers(battle),
        new OnShieldChangedTriggers(battle),
        new OnBlockedAttackTrigger(battle),
        new OnHeroHpChangedTrigger(battle),
        new OnDeathTrigger(battle),
        new OnAdjacentAttackTriggers(battle),
        new OnCharacterAddedToBattleTrigger(battle),
        new OnCharacterPushedOrPulledTrigger(battle),
        new OnUsedHarmfulAbilityTrigger(battle),
        new OnStatusTriggers(battle),
        new OnExtraTurnTrigger(battle),
        new OnHealTrigger(battle),
        new OnReviveTrigger(battle),
    ];
}
