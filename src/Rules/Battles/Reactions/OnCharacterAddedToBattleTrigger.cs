/*
 * Runs the start-of-battle triggers for characters that the delta marks as new, and then tells the
 * characters in battle about the arrival. The second part needs an interactable acting character,
 * who is passed on as the summoner.
 */
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.Triggers;
using Game.Characters;

namespace Game.Battles.Reactions;

/// When a character joins during a wave, notifies him that the battle starts for him now.
public sealed class OnCharacterAddedToBattleTrigger(BattleEngineUtils battle) : BattleReactionDispatcher(battle)
{
    public override async ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken)
    {
        if (delta.CharactersAddedToBattle == null) return;
        foreach (var (newcomer, isNew) in delta.CharactersAddedToBattle)
        {
            if (!isNew) continue;
            await executor.ExecuteTrigger<BattleTriggerOnBeforeActorStartedBattle>(delta, newcomer, null, cancellationToken);
            await executor.ExecuteTrigger<BattleTriggerOnActorStartedBattle>(delta, newcomer, null, cancellationToken);
            await executor.ExecuteTrigger<BattleTriggerTechnicalOnStartedBattle>(delta, newcomer, null, cancellationToken);
            // Without such a summoner the others aren't told, but the newcomer has had its three
            // start triggers by now.
            if (delta.ActingCharacter is not { IsInteractable: true } summoner) continue;

            for (var i = 0; i < State.TurnSafeCharactersAndDragons.Length; i++)
            {
                var character = State.TurnSafeCharactersAndDragons[i];
                // The newcomer gets this trigger too, but not the joining one: with A, B and a new
                // minion M, this runs for A, B and M, the other for A and B.
                if (newcomer.Type == CharacterTypes.CharacterTypeMinion)
                    await executor.ExecuteTrigger<BattleTriggerOnHeroSpawnedMinion>(delta, character, summoner, cancellationToken);
                if (character != newcomer)
                    await executor.ExecuteTrigger<BattleTriggerOnTeamCharacterJoinedBattle>(delta, character, newcomer, cancellationToken);
            }
        }
    }
}
