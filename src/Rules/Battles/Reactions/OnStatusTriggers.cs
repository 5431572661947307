/*
 * Turns applied, removed and blocked statuses into triggers. ReactToApplied goes first: for each
 * target, ReactAsGiver serves the acting character, and then the new status is offered to all.
 * OfferEach follows for gained, lost and blocked statuses, in this order. Offers are made once per
 * target, not per status.
 */
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Characters.Statuses;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Reactions;

public sealed class OnStatusTriggers(BattleEngineUtils battle) : BattleReactionDispatcher(battle)
{
    public override async ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken)
    {
        if (delta.StatusesApplied is { } applied) await ReactToApplied(executor, delta, applied, cancellationToken);
        // Takes the applied statuses a second time, so the gained trigger starts only after
        // ReactToApplied is through with the last target.
        await OfferEach(TriggerTypeMask.Of<BattleTriggerOnHeroGainedBuffOrDebuff>(), executor, delta, delta.StatusesApplied, cancellationToken);
        await OfferEach(TriggerTypeMask.Of<BattleTriggerOnHeroLostBuffOrDebuff>(), executor, delta, delta.StatusesRemoved, cancellationToken);
        await OfferEach(TriggerTypeMask.Of<BattleTriggerOnHeroBlockedStatus>(), executor, delta, delta.StatusesBlocked, cancellationToken);
    }

    async ValueTask ReactToApplied(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta,
        Dictionary<ICharacter, List<CharacterStatusBaseData>> applied, CancellationToken cancellationToken)
    {
        foreach (var (target, statuses) in applied)
        {
            if (delta.ActingCharacter is { } actor && actor != target) await ReactAsGiver(executor, delta, actor, target, statuses, cancellationToken);
            await OfferToAll<BattleTriggerOnHeroGotStatus>(executor, delta, target, cancellationToken);
        }
    }

    /// <summary>
    /// The trigger type comes as a mask value instead of a type argument, so that one method can
    /// serve three kinds. Null means that there is nothing to offer.
    /// </summary>
    async ValueTask OfferEach(TriggerTypeMask kind, IBattleEngineTriggerExecutor executor, BattleEngineDelta delta,
        Dictionary<ICharacter, List<CharacterStatusBaseData>>? statuses, CancellationToken cancellationToken)
    {
        if (statuses == null) return;
        foreach (var target in statuses.Keys) await OfferToAll(kind, executor, delta, target, cancellationToken);
    }

    async ValueTask ReactAsGiver(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, ICharacter actor,
        ICharacter target, List<CharacterStatusBaseData> statuses, CancellationToken cancellationToken)
    {
        var isAlly = State.IsSameTeam(actor, target);
        // Needs at least one status that suits the target. An ally who gets only a debuff leads to
        // no trigger, and an enemy who gets a buff and two debuffs leads to one.
        if (!statuses.Exists(status => status.EffectType == (isAlly ? StatusEffectType.Buff : StatusEffectType.Debuff))) return;
        if (isAlly) await executor.ExecuteTrigger<BattleTriggerOnAppliedBuffToAlly>(delta, actor, target, cancellationToken);
        else await executor.ExecuteTrigger<BattleTriggerOnAppliedDebuffToEnemy>(delta, actor, target, cancellationToken);
    }
}
