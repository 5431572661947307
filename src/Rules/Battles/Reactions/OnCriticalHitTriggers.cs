/*
 * Passes the acting character to the inherited OfferToAll if the delta has a critical hit. The
 * flag covers the whole delta, so several critical hits still lead to one offer.
 */
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.Triggers;

namespace Game.Battles.Reactions;

public sealed class OnCriticalHitTriggers(BattleEngineUtils battle) : BattleReactionDispatcher(battle)
{
    public override async ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken)
    {
        if (delta.HadCriticalHit) await OfferToAll<BattleTriggerOnTeamHeroExecutedCriticalHit>(executor, delta, delta.ActingCharacter, cancellationToken);
    }
}
