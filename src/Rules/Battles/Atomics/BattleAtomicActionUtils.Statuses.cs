/*
 * Adds, removes, steals, copies and prolongs statuses, and hands out extra turns. Additions end in
 * the AddStatusToCharacter overload without a chance, which changes the target's context data
 * first and then logs, animates and records according to the result. Removals go through Remove,
 * which also gives back a turn that was lost to a disabling status. Changes of duration go through
 * ChangeDuration, which reports the statuses that ran out because of it. Chances are whole
 * percentages rolled with the battle's own random generator, so the order and number of rolls
 * affect everything rolled later.
 */
using Game.Battles.Actions;
using Game.Battles.Execution;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Statuses;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Atomics;

public sealed partial class BattleAtomicActionUtils
{
    public void AddStatusToCharacter(CharacterAbilityExecutionDTO dto, ICharacter actor,
        ICharacter target, CharacterStatusBaseData status, int duration, int chance,
        StatusLifespan lifespan, bool ignoreExistingStatus = false, bool ignoreBlockingStatuses = false, bool isReflectingStatus = false)
    {
        // The roll is logged whether or not it succeeds; a failed one leaves no other trace.
        var isSuccess = battle.Random.RandomBool(chance);
        battle.Log.LogStatusApplyChanceRoll(actor, target, status, chance, isSuccess);
        if (isSuccess) AddStatusToCharacter(dto, actor, target, status, duration, lifespan, ignoreExistingStatus, ignoreBlockingStatuses, isReflectingStatus);
    }

    /// Adds a status. Technical statuses, which aren't visible, trigger no reactions.
    public void AddStatusToCharacter(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target, CharacterStatusBaseData status, int duration,
        StatusLifespan lifespan, bool ignoreExistingStatus = false, bool ignoreBlockingStatuses = false, bool isReflectingStatus = false)
    {
        // The conditions before IsExtended decide whether a roll is made at all, so debuffs,
        // technical statuses and statuses without a turn limit use up no random number. The roll
        // comes before the status is added, because the duration has to be known by then.
        var isExtended = lifespan == StatusLifespan.DurationBased && !status.IsTechnicalStatus
            && status.EffectType == StatusEffectType.Buff && IsExtended(target, status);
        // An extended buff lasts one turn longer, so 2 becomes 3.
        var source = new StatusSource { character = actor, duration = isExtended ? duration + 1 : duration, statusLifespan = lifespan };
        var result = target.ContextData.AddStatus(status, source, ignoreExistingStatus, ignoreBlockingStatuses);
        if (status.IsTechnicalStatus) return;

        battle.Log.LogCharacterGotStatus(actor, target, status, result);
        battle.BattleMapVisuals.AnimateCharacterStatusLabel(target, status, result);
        if (result is StatusAdditionResult.Blocked or StatusAdditionResult.BlockedByBlockStatus) battle.DeltaManager.Delta.ReportBlockedStatus(target, status);
        // Only a status that was added or already existed counts as applied. With any other result
        // the statistics and the labels below are skipped, even if the extension roll succeeded.
        if (result is not (StatusAdditionResult.Added or StatusAdditionResult.Existing)) return;

        battle.DeltaManager.Delta.ReportAppliedStatus(target, status);
        AddAppliedStatusToStatistics(dto, actor, target, status);
        if (isExtended) AnimateCharacterLabel(target, HeroBattleLabelType.BuffExtended);
        if (isReflectingStatus) AnimateCharacterLabel(actor, HeroBattleLabelType.ReflectDebuff);
    }

    public void RemoveStatusFromCharacter(ICharacter target, CharacterStatusBaseData status) => Remove(target, context => context.RemoveStatuses([status]));

    /// <summary>
    /// The label appears once for the whole list, and the log names the requested statuses, not
    /// those that were actually found.
    /// </summary>
    public void RemoveStatusesFromCharacter(ICharacter target, IReadOnlyList<CharacterStatusBaseData> statuses, bool hideRemovalLabel)
    {
        Remove(target, context => context.RemoveStatuses(statuses));
        battle.Log.LogCharacterStatusesRemoved(target, statuses);
        if (!hideRemovalLabel) AnimateCharacterLabel(target, HeroBattleLabelType.StatusesRemoved);
    }

    public void RemoveRemovableStatusesByTypeFromCharacter(ICharacter target, StatusEffectType type)
    {
        battle.Log.LogStatusesRemovalByType(target, type);
        Remove(target, context => context.RemoveRemovableStatusesByType(type));
        AnimateCharacterLabel(target, type == StatusEffectType.Buff ? HeroBattleLabelType.BuffsRemoved : HeroBattleLabelType.DebuffsRemoved);
    }

    public void RemoveRandomStatusByTypeFromCharacter(ICharacter target, StatusEffectType type)
    {
        battle.Log.LogRandomStatusRemovalByType(target, type);
        // RemoveAny returns an empty list if the target has no fitting status, and then no label
        // is shown.
        if (Remove(target, context => RemoveAny(context, type)).Count > 0)
            AnimateCharacterLabel(target, type == StatusEffectType.Buff ? HeroBattleLabelType.BuffRemoved : HeroBattleLabelType.DebuffRemoved);
    }

    /// <summary>
    /// Takes buffs from the target and gives them to the actor as new statuses with the given
    /// duration, so the turns left on the target don't matter. Random takes one buff, any other
    /// selection takes all removable ones.
    /// </summary>
    public void StealBuffsFromCharacter(CharacterAbilityExecutionDTO dto, ICharacter actor,
        ICharacter target, AtomicActionParamsAbilitySelection abilitySelection, int appliedStatusDuration)
    {
        var isOne = abilitySelection == AtomicActionParamsAbilitySelection.Random;
        // Remove finishes before the loop starts, so the target has lost all these buffs before
        // the actor gets the first. A buff that the actor can't receive is lost to both.
        foreach (var status in Remove(target,
            context => isOne ? RemoveAny(context, StatusEffectType.Buff) : context.RemoveRemovableStatusesByType(StatusEffectType.Buff)))
        {
            battle.Log.LogStatusStolen(actor, target, status.BaseData);
            AddStatusToCharacter(dto, actor, actor, status.BaseData, appliedStatusDuration, StatusLifespan.DurationBased);
            AnimateCharacterLabel(target, HeroBattleLabelType.BuffRemoved);
        }
    }

    public void CopyTargetBuffsToSelf(CharacterAbilityExecutionDTO dto, ICharacter actor,
        ICharacter target, AtomicActionParamsAbilitySelection abilitySelection, int appliedStatusDuration)
    {
        // The array is a snapshot, so adding statuses in Copy can't disturb the enumeration of the
        // ones being copied.
        var buffs = target.ContextData.GetRemovableStatusesByType(StatusEffectType.Buff).ToArray();
        // The length is checked first because an empty array has no element to pick. With 3 buffs,
        // Next(3) gives an index from 0 to 2.
        if (buffs.Length > 0 && abilitySelection == AtomicActionParamsAbilitySelection.Random) buffs = [buffs[battle.Random.Next(buffs.Length)]];
        Copy(dto, actor, actor, buffs, appliedStatusDuration);
    }

    /// <summary>
    /// Copies in the opposite direction to CopyTargetBuffsToSelf: here the actor's own statuses go
    /// to the target.
    /// </summary>
    public void CopyAllStatusesToCharacter(CharacterAbilityExecutionDTO dto, ICharacter actor,
        ICharacter target, StatusEffectType type, int appliedStatusDuration) =>
        Copy(dto, actor, target, actor.ContextData.GetRemovableStatusesByType(type).ToArray(), appliedStatusDuration);

    public void ChangeSpecificStatusDuration(ICharacter target, CharacterStatusBaseData status, int chance, int turns)
    {
        // The roll comes first and is made even if the target lacks the status. The pattern also
        // rejects a status whose DurationLeft is null, as there are no turns to change.
        if (!battle.Random.RandomBool(chance) || target.ContextData.GetStatusByName(status.DisplayName) is not { DurationLeft: > 0 } held) return;
        ChangeDuration(target, held, turns);
        AnimateDurationLabel(target, turns);
    }

    public void ChangeRandomStatusDuration(ICharacter target, StatusEffectType type, int chance, int turns)
    {
        if (!battle.Random.RandomBool(chance) || target.ContextData.PickStatusWithDuration(type) is not { } held) return;
        ChangeDuration(target, held, turns);
        AnimateDurationLabel(target, turns);
    }

    public void ChangeAllStatusDurations(ICharacter target, StatusEffectType type, int chance, int turns)
    {
        if (!battle.Random.RandomBool(chance) || target.ContextData.CharacterStatuses.Count == 0) return;
        // Shortening can remove a status, so the loop runs over a copy instead of the live
        // collection. Statuses without a remaining duration are left out.
        foreach (var status in target.ContextData.GetStatusesByType(type).Where(status => status.DurationLeft != null).Reverse().ToArray())
            ChangeDuration(target, status, turns);
        AnimateDurationLabel(target, turns);
    }

    public void CharacterGainTurn(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target, bool gainActionOnly, string? effect)
    {
        // The battle state decides whether the turn is granted. If it refuses, nothing is shown,
        // reported or counted.
        if (!battle.BattleState.CharacterGainTurn(target, gainActionOnly)) return;
        // Once the wave is over only the label is dropped; the report, the log and the statistics
        // still follow.
        if (!battle.BattleState.IsWaveOver())
            AnimateCharacterLabel(target, gainActionOnly ? HeroBattleLabelType.ExtraAction : HeroBattleLabelType.ExtraTurn, 0, 0, effect);
        battle.DeltaManager.Delta.ReportExtraTurn(target);
        battle.Log.LogCharacterGainTurn(target, gainActionOnly);
        // Only complete turns are credited to the actor, not extra actions.
        if (!gainActionOnly) StatsOf(actor).GaveExtraTurnRecords.Add(Record(dto, actor, target));
    }

    /// <summary>
    /// Runs the given removal on the target's context data, reports what was removed and returns
    /// it. Callers pass the removal as a delegate because the disabled state must be compared
    /// before and after it.
    /// </summary>
    IReadOnlyList<CharacterStatus> Remove(ICharacter target, Func<CharacterContextData, IReadOnlyList<CharacterStatus>> remove)
    {
        var wasDisabled = target.ContextData.IsCharacterDisabled;
        var removed = remove(target.ContextData);
        battle.DeltaManager.Delta.ReportRemovedStatuses(target, removed);
        // The turn comes back only if the target was disabled, no longer is, and lost a status
        // that refunds turns. Removing the target from the list of those who lost a turn stands
        // last because it has a side effect: it succeeds only for a character on the list and uses
        // up the entry, so one lost turn isn't refunded twice. A target still held by a second
        // disabling status stays on the list.
        if (wasDisabled && !target.ContextData.IsCharacterDisabled && removed.Any(status => status.BaseData.RefundsTurnOnRemoval)
            && battle.BattleState.CharactersWhoLostTurnDueToCantAct.Remove(target)) battle.BattleState.CharacterGainTurn(target, false);
        return removed;
    }

    static IReadOnlyList<CharacterStatus> RemoveAny(CharacterContextData context, StatusEffectType type)
        => context.RemoveRandomStatusByType(type) is { } status ? [status] : [];

    /// Gives the receiver copies of another character's statuses, with this duration in turns instead of the original one.
    void Copy(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter receiver, CharacterStatus[] statuses, int duration)
    {
        foreach (var status in statuses) AddStatusToCharacter(dto, actor, receiver, status.BaseData, duration, StatusLifespan.DurationBased);
    }

    void ChangeDuration(ICharacter target, CharacterStatus status, int turns)
    {
        // AdjustStatusDuration returns the statuses that the change removed, which must reach the
        // delta like any other removal.
        battle.DeltaManager.Delta.ReportRemovedStatuses(target, target.ContextData.AdjustStatusDuration(status, turns));
        battle.Log.LogStatusDurationChanged(target, status.BaseData, turns);
    }

    bool IsExtended(ICharacter target, CharacterStatusBaseData status)
    {
        // Turns a fraction into a percentage, for example 0.25 into 25. Rounding keeps a product
        // just below a whole number from losing a point.
        var chance = (int)MathF.Round(target.ExtendBuffDurationChance * 100);
        var isSuccess = battle.Random.RandomBool(chance);
        battle.Log.LogExtendBuffRoll(target, status, chance, isSuccess);
        return isSuccess;
    }

    /// <summary>
    /// One label stands for the whole change, so callers show it once after adjusting the statuses:
    /// -1 shows a decrease, 2 an increase.
    /// </summary>
    void AnimateDurationLabel(ICharacter target, int turns)
        => AnimateCharacterLabel(target, turns < 1 ? HeroBattleLabelType.DecreaseDuration : HeroBattleLabelType.IncreaseDuration);
}
