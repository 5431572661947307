/*
 * Turns changes in the number of shields into triggers, where a negative change is a loss. The
 * acting character's own trigger comes first, for an enemy's loss or a gain in his team, and then
 * the gain or loss is offered to the others. A change of 0 leads to nothing.
 */
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.Triggers;
using Game.Characters;

namespace Game.Battles.Reactions;

public sealed class OnShieldChangedTriggers(BattleEngineUtils battle) : BattleReactionDispatcher(battle)
{
    public override async ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken)
    {
        if (delta.CharacterShieldsDelta == null) return;
        foreach (var (target, change) in delta.CharacterShieldsDelta)
        {
            if (delta.ActingCharacter is { } actor)
            {
                // Runs once per target, however many shields it lost; the number matters only in
                // OfferLosses.
                if (change < 0 && !State.IsSameTeam(actor, target))
                    await executor.ExecuteTrigger<BattleTriggerOnDestroyEnemyShield>(delta, actor, target, cancellationToken);
                if (change > 0 && State.IsSameTeam(actor, target))
                    await executor.ExecuteTrigger<BattleTriggerOnGaveAllyShield>(delta, actor, target, cancellationToken);
            }
            if (change > 0) await OfferToAll<BattleTriggerOnHeroGainedShields>(executor, delta, target, cancellationToken);
            if (change < 0) await OfferLosses(executor, delta, target, -change, cancellationToken);
        }
    }

    /// Lets characters react to the shields that the target has lost: one character after another, and once for each shield.
    async ValueTask OfferLosses(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta,
        ICharacter target, int shields, CancellationToken cancellationToken)
    {
        // Whether anyone listens is asked again before each character, so the loop ends early once
        // nobody does. For a loss of 2 and the characters A, B and C, the order is A, A, B, B, C,
        // C.
        for (var i = 0; executor.Listens<BattleTriggerOnHeroLostShield>() && i < State.TurnSafeCharactersAndDragons.Length; i++)
        {
            var character = State.TurnSafeCharactersAndDragons[i];
            for (var shield = 0; shield < shields; shield++)
                await executor.ExecuteTrigger<BattleTriggerOnHeroLostShield>(delta, character, target, cancellationToken);
        }
    }
}
