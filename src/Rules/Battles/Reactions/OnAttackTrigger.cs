/*
 * Turns the attacks of one action into events. For each attack, the attacker and an enemy target
 * react first, then a class advantage is announced, and then the target's allies react. Events
 * that describe the action as a whole, such as a melee or mass attack, follow after the loop, so
 * that they are offered once and not for each target.
 */
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Characters.Abilities;
using static Game.Characters.Abilities.CharacterAbilityRangeType;

namespace Game.Battles.Reactions;

/// After an attack, lets the attacker, the target and their allies react with their abilities, traits, talents and statuses.
public sealed class OnAttackTrigger(BattleEngineUtils battle) : BattleReactionDispatcher(battle)
{
    public override async ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken)
    {
        if (delta is not { TargetsAttacked: { } attacks, ActingCharacter: { } attacker }) return;
        var (usedMelee, usedRanged) = (false, false);
        foreach (var (attack, hits) in attacks)
        {
            var target = attack.target;
            // Attacks on the attacker's own team skip these events, but still count for everything
            // below.
            if (!State.IsSameTeam(attacker, target)) await ReactToEnemy(executor, delta, attacker, attack, hits, cancellationToken);

            // Goes by the present positions, after the reactions above, while ReactToEnemy uses
            // those at the time of the attack.
            var areAdjacent = Battle.BattleMapManager.IsAdjacent(attacker, target);
            // MeleeAndRanged counts as melee or ranged depending on the distance. If it hits one
            // neighbour and one distant target, both flags are set. A Melee attack on a distant
            // target sets neither.
            usedMelee |= areAdjacent && attack.rangeType is Melee or MeleeAndRanged or UnlimitedMelee;
            usedRanged |= !areAdjacent && attack.rangeType is Ranged or MeleeAndRanged;
            // Offered for each attack with an advantage, so two such attacks raise it twice.
            if (attacker.ClassId.RelationTo(target.ClassId) == CharacterClassRelation.Advantage)
                await OfferToAll<BattleTriggerOnHeroAttackedWithClassAdvantage>(executor, delta, attacker, cancellationToken);
            await ReactAsAllies(executor, delta, attacker, target, cancellationToken);
        }

        if (usedMelee) await OfferToAll<BattleTriggerOnHeroUsedMeleeAttack>(executor, delta, attacker, cancellationToken);
        if (usedRanged) await OfferToAll<BattleTriggerOnHeroUsedRangedAttack>(executor, delta, attacker, cancellationToken);
        // Asks for listeners first to avoid examining the ability for nothing. Without a used
        // ability, the comparison is false.
        if (executor.Listens<BattleTriggerOnHeroUsedMassAttack>() && delta.UsedAbility?.IsAttackingActionOfTargetingType(AbilityTargetingType.Mass) == true)
            await OfferToAll<BattleTriggerOnHeroUsedMassAttack>(executor, delta, attacker, cancellationToken);
        if (attacks.Count > 1 && DidActionHitMultipleEnemies(attacker, attacks))
            await OfferToAll<BattleTriggerOnAttackedMultipleEnemiesInSingleAction>(executor, delta, attacker, cancellationToken);
    }

    async ValueTask ReactToEnemy(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta,
        ICharacter attacker, AttackDelta attack, int hits, CancellationToken cancellationToken)
    {
        var target = attack.target;
        await executor.ExecuteTrigger<BattleTriggerOnAttackedAnEnemy>(delta, attacker, target, cancellationToken);
        // Raised once per hit, so three hits give three events and zero hits none, while the
        // events around it come once per attack.
        for (var i = 0; i < hits; i++) await executor.ExecuteTrigger<BattleTriggerOnHitAnEnemy>(delta, attacker, target, cancellationToken);
        await executor.ExecuteTrigger<BattleTriggerOnAttackedByEnemy>(delta, target, attacker, cancellationToken);
        // If either one had no place at the time of the attack, this is false, and the target gets
        // the event for attackers who aren't adjacent.
        if (WereAdjacent(attack, target, attacker))
        {
            await executor.ExecuteTrigger<BattleTriggerOnAttackedAnAdjacentEnemy>(delta, attacker, target, cancellationToken);
            await executor.ExecuteTrigger<BattleTriggerOnAttackedByAdjacentEnemy>(delta, target, attacker, cancellationToken);
        }
        else await executor.ExecuteTrigger<BattleTriggerOnAttackedByNonAdjacentEnemy>(delta, target, attacker, cancellationToken);
    }

    async ValueTask ReactAsAllies(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta,
        ICharacter attacker, ICharacter target, CancellationToken cancellationToken)
    {
        // There is no check for life here, so dead allies and dragons are offered the event too.
        // The listeners are asked again in each round, because a reaction may change them.
        for (var i = 0; executor.Listens<BattleTriggerOnAllyWasAttacked>() && i < State.TurnSafeCharactersAndDragons.Length; i++)
            if (State.TurnSafeCharactersAndDragons[i] is var ally && ally != target && State.IsSameTeam(ally, target))
                await executor.ExecuteTrigger<BattleTriggerOnAllyWasAttacked>(delta, ally, attacker, cancellationToken);
    }

    /// <summary>
    /// Looks for two different enemies, as several attacks may share a target. Attacks on A, A and
    /// B give true at B; A, A and a teammate give false.
    /// </summary>
    bool DidActionHitMultipleEnemies(ICharacter attacker, Dictionary<AttackDelta, int> attacks)
    {
        var first = (ICharacter?)null;
        foreach (var (attack, _) in attacks)
        {
            if (attack.target == first || State.IsSameTeam(attacker, attack.target)) continue;
            if (first != null) return true;
            first = attack.target;
        }
        return false;
    }
}
