/*
 * Reacts to extra turns target by target: first with the acting character's own trigger, then with
 * an offer to all.
 */
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.Triggers;

namespace Game.Battles.Reactions;

public sealed class OnExtraTurnTrigger(BattleEngineUtils battle) : BattleReactionDispatcher(battle)
{
    public override async ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken)
    {
        if (delta.ExtraTurnCharacters == null) return;
        foreach (var target in delta.ExtraTurnCharacters)
        {
            // Needs a teammate as target. An extra turn that the giver gives himself, or one
            // without an acting character, goes straight to the offer below.
            if (delta.ActingCharacter is { } giver && target != giver && State.IsSameTeam(target, giver))
                await executor.ExecuteTrigger<BattleTriggerOnGaveAllyExtraTurn>(delta, giver, target, cancellationToken);
            await OfferToAll<BattleTriggerOnHeroGotExtraTurn>(executor, delta, target, cancellationToken);
        }
    }
}
