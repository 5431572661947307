/*
 * Hands the work to the first spawn ability found for the actor, running it with a copy of the dto
 * made for that ability. The placement and number of minions are therefore decided by that
 * ability, not here.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Actions.Arrivals;

/// Makes the actor use his default summoning ability, regardless of its cooldown.
public sealed class BattleAtomicActionSpawnWithDefaultAbility : BattleAtomicAction
{
    public override bool IsResultDiscardedAtWaveEnd => true;
    public override bool DependsOnActorTile => false;
    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => 1;

    public override async ValueTask Execute(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        // Ends without effect if the dto forbids using other abilities or the actor has no such
        // ability.
        if (!dto.CanUseOtherAbilities || dto.Utils.AtomicActionUtils.GetAvailableAbilitiesByCategory(dto.Character, AbilityCategory.Spawn, true)
            .FirstOrDefault() is not { } ability) return;
        // Only a missing target is replaced, by the actor and his position. This precedes
        // CopyWithAbility, so that the ability finds a target.
        if (dto.BattleActionOption.target == null)
        {
            dto.BattleActionOption.target = dto.Character;
            dto.BattleActionOption.targetPosition = dto.Utils.BattleMapManager.GetCharacterPositions(dto.Character).Origin;
        }
        await ability.Execute(dto.CopyWithAbility(ability), cancellationToken);
    }

    public override void PredictResult(CharacterAbilityExecutionDTO dto, ActionPredictionResult result, bool isActionGuaranteed) { }
}
