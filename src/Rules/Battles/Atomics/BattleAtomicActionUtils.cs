/*
 * Calculates and applies changes to health, maximum health and shields, and handles the death that
 * may follow. The Calculate methods only return numbers; the Change methods alter the character
 * and pass the result on to the delta, the log, the battle state and the statistics. Every loss of
 * health here ends in ChangeCharacterHealth, which limits it and removes a character who dies. The
 * labels for a hit are worked out from the current health, so they must be shown before that
 * health is changed. All parts of the class share the battle object given to the constructor.
 */
using Game.Battles.Execution;
using Game.Battles.Flow;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Infrastructure.Logging;
using Infrastructure.Waiting;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Atomics;

public sealed partial class BattleAtomicActionUtils(BattleEngineUtils battle) : IBattleAtomicActionUtils
{
    /// <summary>
    /// The limit applied by CalculateShieldsToAdd; ChangeCharacterShields doesn't check it.
    /// </summary>
    const int MAX_SHIELDS = 5;

    /// <summary>
    /// Returns a heal for a positive multiplier and a loss of health, as a negative number, for a
    /// negative one. The result is only a proposal until it is passed to ChangeCharacterHealth.
    /// </summary>
    public int CalculateHealValue(ICharacter actor, ICharacter target, float healthMultiplier, AbilityBaseHealthValue baseHealthValue)
    {
        var value = GetHealBaseValue(actor, target, baseHealthValue) * healthMultiplier;
        // A heal never exceeds the missing health. A base of 200 with a multiplier of 0.25 gives
        // 50; modifiers of 1.2 and 0.5 make it 30, and a target missing only 20 gets 20.
        // MissingHealth mustn't be negative, since Clamp throws if the upper bound is below the
        // lower one.
        if (healthMultiplier > 0)
            return Math.Clamp((int)MathF.Round(actor.HealingActionsByThisActorMultiplier * (target.CurrentHpRestoreMultiplier * value)),
                0, target.MissingHealth);
        // A loss is scaled by the target's damage modifiers instead of the healing ones. It may
        // exceed the current health here, as ChangeCharacterHealth cuts it down.
        return Math.Min((int)MathF.Round(target.CurrentHpDmgMultiplier * target.CurrentDotDamageTakenMultiplier * value), target.MissingHealth);
    }

    /// The change of maximum health. At least 1 remains. Bosses lose less if they are protected from damage over time, since a share of a guild boss's health
    /// would equal thousands of attacks.
    public int CalculateMaxHealthDelta(ICharacter actor, ICharacter target, float healthMultiplier, AbilityBaseHealthValue baseHealthValue)
    {
        var protection = healthMultiplier < 0 && target.Type == CharacterTypes.CharacterTypeBoss ? target.CurrentDotDamageTakenMultiplier : 1;
        // With a maximum of 100, a calculated -150 is raised to -99, which leaves 1.
        return Math.Max((int)MathF.Round(GetHealBaseValue(actor, target, baseHealthValue) * healthMultiplier * protection), 1 - target.MaxHealth);
    }

    /// <summary>
    /// An external limit of 0 means that only MAX_SHIELDS applies. A target with 4 shields that is
    /// offered 3 gets 1; with an external limit of 3 and 2 shields held it also gets 1.
    /// </summary>
    public int CalculateShieldsToAdd(ICharacter target, int shieldsToAdd, int externalMaxShields) =>
        Math.Min(shieldsToAdd, (externalMaxShields == 0 ? MAX_SHIELDS : Math.Min(MAX_SHIELDS, externalMaxShields)) - target.CurrShields);

    /// <summary>
    /// Applies a change of health and returns the part that took effect, which can be smaller than
    /// requested or 0. If the target dies, its death is animated, recorded and completed by
    /// RemoveCharacter before the method returns.
    /// </summary>
    public async ValueTask<int> ChangeCharacterHealth(CharacterAbilityExecutionDTO dto, ICharacter target, int delta, ICharacter source,
        CancellationToken cancellationToken, bool forceWaitingForDeath, bool allowCannotBeKilledModifier)
    {
        if (target.IsDragon)
        {
            VududuzLogger.LogReportedErrorOnce($"Attempting to change dragon's health (target: {target.DisplayName}, source: {source.DisplayName}, "
                + $"Ability-Source: {dto.Character.DisplayName}, Ability: {dto.Ability.DisplayName})",
                $"ChangeCharacterHealth_{target.DisplayName}_{dto.Ability.DisplayName}");
            return 0;
        }
        var least = allowCannotBeKilledModifier && target.CannotBeKilled ? 1 : 0;
        // Limits the change to what is possible. At 30 health, -50 becomes -30, or -29 if the
        // target can't be killed and the modifier is allowed. Such a target with 1 health left
        // gets 0 and the method ends without any record.
        delta = delta < 0 ? Math.Max(delta, least - target.CurrHealth) : Math.Min(delta, target.MissingHealth);
        if (delta == 0) return 0;

        target.CurrHealth += delta;
        battle.DeltaManager.Delta.ReportCharacterHealthChanged(target, delta);
        battle.Log.LogCharacterHealthChanged(target, delta);
        battle.BattleState.HandleCharacterHealthChanged(target, delta);
        AddToHealthChangeStatistics(dto, target, source, delta);
        if (target.IsAlive) return delta;

        var death = battle.BattleMapVisuals.AnimateCharacterDeath(target, cancellationToken);
        // The battle waits for the animation if the caller demands it or if nobody else is left in
        // the group. Otherwise the animation keeps running while the battle goes on.
        if (forceWaitingForDeath || battle.BattleState.IsLastCharacterInGroup(target)) await death;
        else
        {
            if (target.IsReviveBlocked) AnimateCharacterLabel(target, HeroBattleLabelType.ReviveBlocked);
            death.Forget();
        }
        battle.DeltaManager.Delta.ReportCharacterDeath(target);
        battle.Log.LogCharacterDeath(target, source, dto.Ability);
        if (target.IsReviveBlocked) LogWhatBlocksRevival(target);
        // Must come before RemoveCharacter, because the record asks the map whether killer and
        // victim are adjacent.
        AddToKillStatistics(dto, source, target);
        RemoveCharacter(target);
        return delta;
    }

    /// <summary>
    /// Changes the maximum through an invisible status with an infinite lifespan that carries a
    /// modifier, and then books the effect on current health as an ordinary health change.
    /// </summary>
    public async ValueTask ChangeCharacterMaxHealth(CharacterAbilityExecutionDTO dto,
        ICharacter actor, ICharacter target, int delta, CancellationToken cancellationToken)
    {
        var multiplier = target.ContextData.GetStatMultiplier(ModifierType.ModifyMaxHealth);          // a guild boss's health is a multiple of its base health
        // The modifier's amount is multiplied later, so it is divided here: a change of 300 at a
        // multiplier of 3 is stored as 100. A multiplier of 0 or less is left out, which also
        // avoids a division by zero.
        var status = CreateTechnicalStatusData("ChangeMaxHealth", delta > 0 ? StatusEffectType.Buff : StatusEffectType.Debuff,
            [new(ModifierType.ModifyMaxHealth, CharacterModifier.ModifyOperationType.Add, multiplier > 0 ? delta / multiplier : delta)]);
        var before = target.CurrHealth;
        AddStatusToCharacter(dto, actor, target, status, 1, StatusLifespan.Infinite, true, true, false);
        // If the new maximum pushes health from 100 down to 80, 20 is lost and -20 is passed on
        // below. If health rose instead, the value is negative and is passed on as healing.
        var lost = before - target.CurrHealth;
        if (lost == 0) return;

        // Restores the previous health first, so that the loss can be dealt as damage.
        target.CurrHealth = before;
        await ChangeCharacterHealth(dto, target, -lost, actor, cancellationToken, false, true);
    }

    /// <summary>
    /// Doesn't limit the result, so callers must pass a delta that fits, such as one from
    /// CalculateShieldsToAdd.
    /// </summary>
    public void ChangeCharacterShields(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target, int delta)
    {
        var left = target.CurrShields + delta;
        // Starting from 3 shields, -1 leaves 2 and shows ShieldRemoved with an image amount of 1,
        // while -3 leaves none and shows ShieldDestroyed with 0.
        var label = delta > 0 ? HeroBattleLabelType.ShieldAdded : left > 0 ? HeroBattleLabelType.ShieldRemoved : HeroBattleLabelType.ShieldDestroyed;
        if (delta != 0) AnimateCharacterLabel(target, label, 0, left > 0 ? Math.Abs(delta) : 0);
        target.CurrShields = left;
        battle.DeltaManager.Delta.ReportCharacterShieldsChanged(target, delta);
        battle.Log.LogShieldsGained(target, delta);
        AddShieldsChangedToStatistics(dto, actor, target, delta);
    }

    public async ValueTask KillCharacter(CharacterAbilityExecutionDTO dto, ICharacter target, ICharacter source, CancellationToken cancellationToken)
    {
        // The hit is shown first because it takes its number from the current health, which is 0
        // afterwards. Both calls pass false for the modifier, so a character who can't be killed
        // otherwise dies here too.
        AnimateCharacterHit(target, new(target.CurrHealth, false, false), false);
        await ChangeCharacterHealth(dto, target, -target.CurrHealth, source, cancellationToken, true, false);
    }

    public void RemoveCharacter(ICharacter character)
    {
        // The character is marked as dead, so that it no longer reacts to events.
        character.Kill();
        battle.BattleState.RemoveCharacterDueToDeath(character);
        battle.BattleInfo.AddCasualty(character);
        battle.BattleMapManager.RemoveCharacter(character);
    }

    void LogWhatBlocksRevival(ICharacter target)
    {
        // The log names the first source of the blocking status. The status name is passed only
        // for a visible status; it is null for a technical one or if none is found.
        var status = target.ContextData.GetStatusByModifierType(ModifierType.BlockRevive);
        battle.Log.LogReviveBlocked(target, status?.Sources.FirstOrDefault()?.character,
            status?.BaseData.IsTechnicalStatus == false ? status.DisplayName : null);
    }

    /// <summary>
    /// For an effect that comes from a status, returns the character who is its first source, not
    /// the one acting. Without such a source, or for any other ability, the actor is returned.
    /// </summary>
    public ICharacter GetRootSourceForAbility(ICharacter actor, CharacterAbilityBase ability) =>
        ability is CharacterStatus { Sources: [{ character: { } source }, ..] } ? source : actor;

    public void ReportCharacterAttacked(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target) =>
        battle.DeltaManager.Delta.ReportCharacterAttacked(target, dto.Ability.RangeType, battle.BattleMapManager.Placements);

    public void ReportCharacterBlockedAttack(ICharacter actor, ICharacter target)
    {
        battle.DeltaManager.Delta.ReportCharacterBlockedAttack(target);
        battle.Log.LogBlockedAttack(actor, target);
    }

    public void ReportCharacterCriticalHit(ICharacter actor, ICharacter target)
    {
        battle.DeltaManager.Delta.ReportCriticalHit();
        battle.Log.LogCriticalHit(actor, target);
    }

    public void AnimateCharacterLabel(ICharacter character, HeroBattleLabelType labelType, int amount, int imageAmount, string? effect) =>
        battle.BattleMapVisuals.AnimateCharacterLabel(character, labelType, amount, imageAmount, effect);

    public void AnimateCharacterDamage(ICharacter target, int damage) => AnimateCharacterDamage(target, damage, HeroBattleLabelType.Damage, true);

    /// <summary>
    /// Must be called before the damage is applied, since it compares the damage with the current
    /// health. Instant battles show none of these labels.
    /// </summary>
    public void AnimateCharacterHit(ICharacter target, BattleAttackHitResult hitResult, bool allowCannotBeKilledModifier)
    {
        if (battle.BattleState.IsInstantBattle) return;
        if (hitResult.isCritical) AnimateCharacterLabel(target, HeroBattleLabelType.Critical);
        // A blocked hit that still takes all remaining health doesn't get the label.
        if (hitResult.isBlocked && hitResult.damage < target.CurrHealth) AnimateCharacterLabel(target, HeroBattleLabelType.Blocked);
        if (target.HasDamageImmunityModifier) AnimateCharacterLabel(target, HeroBattleLabelType.DamageImmunity);
        AnimateCharacterDamage(target, hitResult.damage, HeroBattleLabelType.DirectDamageAttack, allowCannotBeKilledModifier);
    }

    void AnimateCharacterDamage(ICharacter target, int damage, HeroBattleLabelType labelType, bool allowCannotBeKilledModifier)
    {
        var survives = allowCannotBeKilledModifier && target.CannotBeKilled;
        if (survives && damage >= target.CurrHealth) AnimateCharacterLabel(target, HeroBattleLabelType.CannotBeKilled);
        // Shows only what the target can really lose: at 30 health a hit of 50 shows 30, or 29 if
        // it survives through the modifier. At 1 health a survivor loses nothing, so no number
        // appears.
        var shown = Math.Min(damage, target.CurrHealth - (survives ? 1 : 0));
        if (shown > 0) AnimateCharacterLabel(target, labelType, shown);
    }

    void AnimateCharacterLabel(ICharacter character, HeroBattleLabelType labelType, int amount = 0, int imageAmount = 0) =>
        AnimateCharacterLabel(character, labelType, amount, imageAmount, null);

    int GetHealBaseValue(ICharacter actor, ICharacter target, AbilityBaseHealthValue baseHealthValue)
    {
        // The damage-based values depend on health changes already reported to the delta, so the
        // damage must be dealt before the heal is calculated. Without reports the dictionary can
        // be null, which counts as 0. Changes of -30, 10 and -20 give 50 for DamageInflicted; a
        // target that gained health gives 0 for DamageInflictedPerTarget.
        var changes = battle.DeltaManager.Delta.CharacterHealthDelta;
        return baseHealthValue switch
        {
            AbilityBaseHealthValue.DamageInflicted => -changes?.Values.Where(change => change < 0).Sum() ?? 0,
            AbilityBaseHealthValue.DamageInflictedPerTarget => -Math.Min(0, changes?.GetValueOrDefault(target) ?? 0),
            AbilityBaseHealthValue.SelfMaxHealth => actor.MaxHealth,
            AbilityBaseHealthValue.TargetMaxHealth => target.MaxHealth,
            _ => throw new ArgumentOutOfRangeException(nameof(baseHealthValue), baseHealthValue, null),
        };
    }
}
