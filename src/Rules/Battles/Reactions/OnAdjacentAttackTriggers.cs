/*
 * Goes through all bystanders of an action's attacks and offers each one the events that fit his
 * team and his position. ExecuteIfNeeded selects pairs of a living bystander and a living target
 * from the team opposed to the attacker, and React decides which events such a pair gets.
 * Neighbourhood is judged by the placements stored with the attack, so being pushed away later
 * doesn't matter.
 */
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.Triggers;
using Game.Characters;

namespace Game.Battles.Reactions;

/// When a character is attacked, lets the attacker's allies and everybody next to the target react with their abilities.
public sealed class OnAdjacentAttackTriggers(BattleEngineUtils battle) : BattleReactionDispatcher(battle)
{
    public override async ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken)
    {
        if (delta is not { TargetsAttacked: { } attacks, ActingCharacter: { } attacker } || !IsAnybodyListening(executor)) return;
        for (var i = 0; i < State.TurnSafeCharacters.Length; i++)
        {
            var bystander = State.TurnSafeCharacters[i];
            // The conditions are checked again for each attack, since an earlier reaction may have
            // killed the bystander or the target. Reactions must not add entries to this
            // dictionary, or the enumeration throws.
            foreach (var attack in attacks.Keys)
                if (bystander.IsAlive && bystander != attacker && attack.target.IsAlive
                    && !State.IsSameTeam(attacker, attack.target) && attack.Placements[bystander] != null)
                    await React(executor, delta, attacker, attack, bystander, cancellationToken);
        }
    }

    async ValueTask React(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta,
        ICharacter attacker, AttackDelta attack, ICharacter bystander, CancellationToken cancellationToken)
    {
        var (target, isAlly) = (attack.target, State.IsSameTeam(bystander, attacker));
        if (isAlly && WereAdjacent(attack, bystander, attacker))
            await executor.ExecuteTrigger<BattleTriggerOnAdjacentAllyAttackedAnEnemy>(delta, bystander, target, cancellationToken);
        if (isAlly) await executor.ExecuteTrigger<BattleTriggerOnAllyAttackedAnEnemy>(delta, bystander, target, cancellationToken);
        if (!WereAdjacent(attack, bystander, target)) return;
        // An ally who stood next to both the attacker and the target gets three events by now, in
        // the order of this method. One who stood elsewhere gets only the general one.
        if (isAlly) await executor.ExecuteTrigger<BattleTriggerOnAdjacentEnemyWasAttackedByAlly>(delta, bystander, target, cancellationToken);
        else await executor.ExecuteTrigger<BattleTriggerOnAdjacentAllyWasAttacked>(delta, bystander, target, cancellationToken);
    }

    /// <summary>
    /// Spares the nested loops if none of the four events would find a listener.
    /// </summary>
    static bool IsAnybodyListening(IBattleEngineTriggerExecutor executor) =>
        executor.Listens<BattleTriggerOnAdjacentAllyAttackedAnEnemy>() || executor.Listens<BattleTriggerOnAllyAttackedAnEnemy>()
        || executor.Listens<BattleTriggerOnAdjacentAllyWasAttacked>() || executor.Listens<BattleTriggerOnAdjacentEnemyWasAttackedByAlly>();
}
