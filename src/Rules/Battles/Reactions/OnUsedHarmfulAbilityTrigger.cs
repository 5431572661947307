/*
 * Tells the acting character, and nobody else, that he used a harmful ability. The delta must have
 * a CharacterAbility of the harmful category, attacked targets and an acting character; the number
 * of targets makes no difference.
 */
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.Triggers;
using Game.Characters.Abilities;

namespace Game.Battles.Reactions;

public sealed class OnUsedHarmfulAbilityTrigger(BattleEngineUtils battle) : BattleReactionDispatcher(battle)
{
    public override async ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken)
    {
        if (delta is { UsedAbility: CharacterAbility { Category: AbilityCategory.Harmful }, TargetsAttacked: not null, ActingCharacter: { } attacker })
            await executor.ExecuteTrigger<BattleTriggerOnUsedHarmfulAbility>(delta, attacker, null, cancellationToken);
    }
}
