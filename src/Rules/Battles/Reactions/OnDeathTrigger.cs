/*
 * Runs death triggers for the delta's dead characters, one death after another. ExecuteIfNeeded
 * calls the dead character's own trigger and its summoner's, and then passes the other characters
 * to ReactToDeathOfOther, which adds the triggers for a kill by the acting character.
 */
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.Triggers;
using Game.Characters;

namespace Game.Battles.Reactions;

/// Lets characters react to a death with their abilities: first the dead one, then its summoner, then all others.
public sealed class OnDeathTrigger(BattleEngineUtils battle) : BattleReactionDispatcher(battle)
{
    public override async ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken)
    {
        if (delta.DeadCharacters == null) return;
        foreach (var dead in delta.DeadCharacters)
        {
            // The present state counts, not the list: an entry that is alive at this moment gets
            // no reaction.
            if (dead.IsAlive) continue;
            await executor.ExecuteTrigger<BattleTriggerOnSelfDeath>(delta, dead, null, cancellationToken);
            if (dead.Type == CharacterTypes.CharacterTypeDynamicBattleObject) continue;
            // While HasAnySummonDied is false, a minion's death ends here, for the summoner and
            // the others alike.
            if (dead.Type == CharacterTypes.CharacterTypeMinion && !State.HasAnySummonDied) continue;
            if (dead.Type == CharacterTypes.CharacterTypeMinion
                && State.DeadSpawnedCharacters.FirstOrDefault(summon => summon.Spawned == dead).Summoner is { } summoner)
                await executor.ExecuteTrigger<BattleTriggerOnMySummonedMinionDied>(delta, summoner, dead, cancellationToken);

            for (var i = 0; i < State.TurnSafeCharactersAndDragons.Length; i++)
                if (State.TurnSafeCharactersAndDragons[i] is var character && character != dead)
                    await ReactToDeathOfOther(executor, delta, character, dead, cancellationToken);
        }
    }

    async ValueTask ReactToDeathOfOther(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta,
        ICharacter character, ICharacter dead, CancellationToken cancellationToken)
    {
        await executor.ExecuteTrigger<BattleTriggerOnCharacterDeath>(delta, character, dead, cancellationToken);
        // An enemy's death counts as the acting character's kill, so the rest is for him alone.
        if (character != delta.ActingCharacter || State.IsSameTeam(character, dead)) return;

        await executor.ExecuteTrigger<BattleTriggerOnEnemyDeathByThisActor>(delta, character, dead, cancellationToken);
        // The counter is that of the wave and must be updated before this runs: at 1 the trigger
        // runs, at 0 or 2 it doesn't. A minion's death doesn't set it off.
        if (dead.Type != CharacterTypes.CharacterTypeMinion && character.ContextData.GetOrCreateStatsForWave(State).EnemiesKilled == 1)
            await executor.ExecuteTrigger<BattleTriggerOnFirstEnemyDeathInRoundByThisActor>(delta, character, dead, cancellationToken);
    }
}
