/*
 * Finds characters that have a mover as a new neighbour and runs their melee-range and adjacency
 * triggers. ExecuteIfNeeded pairs the movers with the battle's characters, IsNewNeighbour filters
 * the pairs, and React decides who is told.
 */
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.States;
using Game.Battles.Triggers;
using Game.Characters;

namespace Game.Battles.Reactions;

/// Triggers the abilities with which characters react to a new neighbour. At the start of a wave, both characters of a pair react when the second one
/// arrives.
public sealed class OnCharacterBecameAdjacentTrigger(BattleEngineUtils battle) : BattleReactionDispatcher(battle)
{
    public override async ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken)
    {
        if (delta.CharacterPositionDelta == null
            || !executor.Listens<BattleTriggerOnEnemyEnteredMeleeRange>() && !executor.Listens<BattleTriggerOnHeroBecameAdjacent>()) return;
        // Reset in the finally block, so that an exception or a cancellation can't leave the flag
        // set.
        State.ShouldNotAwaitCharacterAnimations = true;
        try
        {
            foreach (var (mover, (start, _)) in delta.CharacterPositionDelta)
                for (var i = 0; i < State.TurnSafeCharacters.Length; i++)
                    if (State.TurnSafeCharacters[i] is var other && IsNewNeighbour(other, mover, delta.IsWaveStart ? null : start))
                        await React(executor, delta, mover, other, cancellationToken);
        }
        finally { State.ShouldNotAwaitCharacterAnimations = false; }
    }

    /// <summary>
    /// The mover's old place is compared with the other's present one, so a step from one tile
    /// beside it to another is no news. With start null, being adjacent now is enough.
    /// </summary>
    bool IsNewNeighbour(ICharacter other, ICharacter mover, CharacterPositions? start) => other != mover && other.IsAlive
        && Battle.BattleMapManager.IsAdjacent(other, mover) && (start == null || !Battle.BattleMapManager.IsAdjacent(other, start));

    async ValueTask React(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta,
        ICharacter mover, ICharacter other, CancellationToken cancellationToken)
    {
        if (!State.IsSameTeam(other, mover)) await executor.ExecuteTrigger<BattleTriggerOnEnemyEnteredMeleeRange>(delta, other, mover, cancellationToken);
        await executor.ExecuteTrigger<BattleTriggerOnHeroBecameAdjacent>(delta, other, mover, cancellationToken);
        // Left out at a wave start: with A and B both in the delta, each is the other's mover
        // once, so both have reacted without this line.
        if (!delta.IsWaveStart) await executor.ExecuteTrigger<BattleTriggerOnHeroBecameAdjacent>(delta, mover, other, cancellationToken);
    }
}
