/*
 * Lets each character who blocked an attack react to it, and then tells everybody if it was a
 * melee block.
 */
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.Triggers;
using Game.Characters.Abilities;

namespace Game.Battles.Reactions;

public sealed class OnBlockedAttackTrigger(BattleEngineUtils battle) : BattleReactionDispatcher(battle)
{
    public override async ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken)
    {
        if (delta.CharactersBlockedAttacks == null) return;
        foreach (var blocker in delta.CharactersBlockedAttacks)
        {
            await executor.ExecuteTrigger<BattleTriggerOnBlockedAttack>(delta, blocker, delta.ActingCharacter, cancellationToken);
            // Either condition is enough: a MeleeAndRanged ability counts even from a distance,
            // and any other attack counts if the two are neighbours now. Without a used ability,
            // only the positions decide.
            if (delta.UsedAbility?.RangeType is CharacterAbilityRangeType.Melee or CharacterAbilityRangeType.MeleeAndRanged
                || Battle.BattleMapManager.IsAdjacent(delta.ActingCharacter, blocker))
                await OfferToAll<BattleTriggerOnHeroBlockedMeleeAttack>(executor, delta, blocker, cancellationToken);
        }
    }
}
