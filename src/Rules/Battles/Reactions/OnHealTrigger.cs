/*
 * Runs the healer's trigger for each teammate he healed, and then makes one offer for the healing
 * as a whole.
 */
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.Triggers;

namespace Game.Battles.Reactions;

public sealed class OnHealTrigger(BattleEngineUtils battle) : BattleReactionDispatcher(battle)
{
    public override async ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken)
    {
        if (delta is not { TargetsHealed: { } healed, ActingCharacter: { } healer }) return;
        foreach (var target in healed)
            if (target != healer && State.IsSameTeam(target, healer))
                await executor.ExecuteTrigger<BattleTriggerOnHealedAlly>(delta, healer, target, cancellationToken);
        // Stands after the loop: a healer who heals himself and the teammates B and C gets two
        // ally triggers, but this offer is made once.
        await OfferToAll<BattleTriggerOnHeroUsedHealing>(executor, delta, healer, cancellationToken);
    }
}
