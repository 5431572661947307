/*
 * Heals the actor or makes him pay health, whatever the ability is aimed at. Execute shows the
 * change and then applies it, while PredictResult enters the same amount in the actor's own
 * prediction. Both get it from CalculateChange, which treats the actor as healer and target at
 * once.
 */
using Game.Battles.Atomics;
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Content;

namespace Game.Battles.Actions;

/// Changes the actor's own health, as healing or as a cost.
public sealed class BattleAtomicActionChangeHealthSelf : BattleAtomicAction
{
    const float ATTACK_TO_HEAL = 3.3f;

    /// The change of health as a share of the maximum health. Negative for damage.
    [AllowedRange(-10, 10)] public float healthMultiplier { get; init; }

    /// <summary>
    /// The amount comes from the actor alone, so predictions needn't be repeated for each tile.
    /// </summary>
    public override bool DependsOnActorTile => false;
    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData)
        => GetHealthMultiplier(characterData, abilityBaseData) * ATTACK_TO_HEAL;

    /// <summary>
    /// Upgrades are added as a fraction: a sum of 0.5 turns a cost of -0.2 into -0.3.
    /// </summary>
    public float GetHealthMultiplier(CharacterData characterData, CharacterAbilityBaseData? abilityBaseData) =>
        healthMultiplier * (AbilityUpgradeUtils.GetSumUpgradeValue(characterData, abilityBaseData, UpgradeComponentId.AtomicActionChangeHealthSelf, 0) + 1);

    public override async ValueTask Execute(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        var (actor, utils) = (dto.Character, dto.Utils.AtomicActionUtils);
        // The pattern leaves the method if the change is 0 and otherwise stores it in change.
        if (!actor.IsAlive || CalculateChange(dto) is not (not 0 and var change)) return;
        if (change > 0) utils.AnimateCharacterLabel(actor, HeroBattleLabelType.Heal, change);
        else
        {
            utils.AnimateCharacterDamage(actor, -change);
            // The reaction is awaited before the health drops, so it also plays when the cost
            // kills the actor.
            await AnimateTargetReaction(dto, actor, cancellationToken);
        }
        await utils.ChangeCharacterHealth(dto, actor, change, utils.GetRootSourceForAbility(actor, dto.Ability), cancellationToken);
    }

    public override void PredictResult(CharacterAbilityExecutionDTO dto, ActionPredictionResult result, bool isActionGuaranteed)
    {
        var (targetResult, change) = (result.GetOrCreateTargetResult(dto.Character), CalculateChange(dto));
        targetResult.maxHealthDelta += change;
        // A change that may not happen counts only towards the maximum.
        if (isActionGuaranteed) targetResult.minHealthDelta += change;
        targetResult.AddScore(dto.Character, AutomationSchemaFactorType.Heal, isActionGuaranteed,
            ActionPredictionScoreConsts.GetHealScore(dto.Character, change));
    }

    int CalculateChange(CharacterAbilityExecutionDTO dto) => dto.Utils.AtomicActionUtils.CalculateHealValue(dto.Character, dto.Character,
        GetHealthMultiplier(dto.Character.Data, dto.AbilityFixedData), AbilityBaseHealthValue.SelfMaxHealth);
}
