/*
 * Hands pushed or pulled characters to the inherited OfferToAll, one after another. The values of
 * the delta's entries aren't used, and a null delta entry ends it at once.
 */
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.Triggers;

namespace Game.Battles.Reactions;

public sealed class OnCharacterPushedOrPulledTrigger(BattleEngineUtils battle) : BattleReactionDispatcher(battle)
{
    public override async ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken)
    {
        if (delta.CharacterPushedOrPulled == null) return;
        foreach (var (moved, _) in delta.CharacterPushedOrPulled) await OfferToAll<BattleTriggerOnHeroPushedOrPulled>(executor,
            delta, moved, cancellationToken);
    }
}
