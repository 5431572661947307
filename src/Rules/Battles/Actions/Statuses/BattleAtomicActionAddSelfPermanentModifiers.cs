/*
 * Turns a list of modifiers into one technical status, adds it to a character with an infinite
 * lifespan and scores it for the automation. A derived class can change the status name, the
 * effect type and the receiver through the virtual members, while Execute and PredictResult stay
 * the same. The status is built at first use and reused by later executions of the same action
 * object.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Actions.Statuses;

/// Changes the actor's stats until the end of the battle, without a visible status.
public class BattleAtomicActionAddSelfPermanentModifiers : BattleAtomicAction
{
    readonly Lazy<CharacterStatusBaseData> status;

    /// <summary>
    /// Creation has to wait: modifiers, and any init property that an overridden EffectType reads,
    /// are set only after this constructor has run.
    /// </summary>
    public BattleAtomicActionAddSelfPermanentModifiers() => status = new(() => CreateTechnicalStatusData(StatusName, EffectType, modifiers!));

    public required IReadOnlyList<CharacterModifier> modifiers { get; init; }

    protected virtual string StatusName => "AddSelfPermanentModifiers";
    protected virtual StatusEffectType EffectType => StatusEffectType.Buff;
    protected virtual ICharacter? GetTarget(CharacterAbilityExecutionDTO dto) => dto.Character;

    /// <summary>
    /// Counts the modifiers and not their size: 3 of them are worth 3 times StatusMultiplier,
    /// whatever they change.
    /// </summary>
    float Worth => ActionPredictionScoreConsts.StatusMultiplier * modifiers.Count;

    public override bool DependsOnActorTile => false;
    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => Worth;

    public override ValueTask Execute(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        if (!dto.Character.IsAlive || GetTarget(dto) is not { } target) return default;
        // Must be read before the status is added, as the new modifiers may block revival.
        var couldRevive = !target.IsReviveBlocked;
        dto.Utils.AtomicActionUtils.AddStatusToCharacter(dto, dto.Character, target, status.Value, 1, 100, StatusLifespan.Infinite, true, true);
        // Goes on only if the target is dead and became blocked from revival during this call. If
        // he is alive or was blocked before, nothing is shown or logged.
        if (!couldRevive || target.IsAlive || !target.IsReviveBlocked) return default;

        dto.Utils.AtomicActionUtils.AnimateCharacterLabel(target, HeroBattleLabelType.ReviveBlocked);
        dto.Utils.Log.LogReviveBlocked(target, dto.Character, dto.Ability.DisplayName);
        return default;
    }

    public override void PredictResult(CharacterAbilityExecutionDTO dto, ActionPredictionResult result, bool isActionGuaranteed)
    {
        if (GetTarget(dto) is { } target)
            result.GetOrCreateTargetResult(target).AddScore(dto.Character, AutomationSchemaFactorExtensions.AddFactor(EffectType), isActionGuaranteed, Worth);
    }
}
