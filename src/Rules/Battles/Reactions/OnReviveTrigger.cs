/*
 * Hands revived characters to the inherited OfferToAll one after another, each awaited before the
 * next. A null list ends it at once.
 */
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.Triggers;

namespace Game.Battles.Reactions;

public sealed class OnReviveTrigger(BattleEngineUtils battle) : BattleReactionDispatcher(battle)
{
    public override async ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken)
    {
        if (delta.RevivedCharacters == null) return;
        foreach (var revived in delta.RevivedCharacters) await OfferToAll<BattleTriggerOnTeamHeroRevived>(executor, delta, revived, cancellationToken);
    }
}
