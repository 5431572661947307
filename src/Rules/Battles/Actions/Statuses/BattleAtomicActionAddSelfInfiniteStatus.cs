/*
 * Adds one configured status to the actor himself, without choosing a target. Execute hands the
 * status over with an infinite lifespan, and PredictResult scores it for the automation by its
 * effect type and power. Both work on the actor directly, so the tile he stands on plays no part,
 * as DependsOnActorTile tells.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;

namespace Game.Battles.Actions.Statuses;

/// Gives the actor a status that lasts until the end of the battle.
public sealed class BattleAtomicActionAddSelfInfiniteStatus : BattleAtomicAction
{
    public required CharacterStatusBaseData status { get; init; }
    public bool ignoreExistingStatus { get; init; }
    public bool ignoreBlockingStatuses { get; init; }
    public bool hideInDescription { get; init; }

    public override bool DependsOnActorTile => false;
    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => status.StatusPowerCalcValue;

    public override ValueTask Execute(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        // A dead actor gets nothing. The 1 and 100 fill the places of duration and chance, so
        // there is no chance to configure.
        if (dto.Character.IsAlive)
            dto.Utils.AtomicActionUtils.AddStatusToCharacter(dto, dto.Character, dto.Character,
                status, 1, 100, StatusLifespan.Infinite, ignoreExistingStatus, ignoreBlockingStatuses);
        return default;
    }

    public override void PredictResult(CharacterAbilityExecutionDTO dto, ActionPredictionResult result, bool isActionGuaranteed) =>
        result.GetOrCreateTargetResult(dto.Character).AddScore(dto.Character, AutomationSchemaFactorExtensions.AddFactor(status.EffectType), isActionGuaranteed,
            ActionPredictionScoreConsts.GetStatusScore(dto.Character, status.StatusPowerCalcValue));
}
