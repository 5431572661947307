/*
 * Gives a target statuses or extra turns and passes on the outcome. The state is changed first,
 * and its answer decides which labels, delta reports and statistics follow. The overload with a
 * chance rolls once and hands over to the other on success; otherwise nothing is applied or
 * reported.
 */
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Statuses;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles;

public sealed partial class BattleAtomicActionUtils
{
    public void AddStatusToCharacter(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target, CharacterStatusBaseData status, int duration, int chance,
        StatusLifespan lifespan, bool ignoreExistingStatus, bool ignoreBlockingStatuses, bool isReflectingStatus)
    {
        if (battle.Random.RandomBool(chance))
            AddStatusToCharacter(dto, actor, target, status, duration, lifespan, ignoreExistingStatus, ignoreBlockingStatuses, isReflectingStatus);
    }

    /// Nobody is told of what the player never sees.
    public void AddStatusToCharacter(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target, CharacterStatusBaseData status, int duration,
        StatusLifespan lifespan, bool ignoreExistingStatus, bool ignoreBlockingStatuses, bool isReflectingStatus)
    {
        // The checks precede the roll, so a random number is drawn only for a non-technical buff
        // with a duration. A chance of 0.25 becomes 25, and success turns a duration of 2 into 3.
        var isExtended = lifespan == StatusLifespan.DurationBased && !status.IsTechnicalStatus && status.EffectType == StatusEffectType.Buff
            && battle.Random.RandomBool((int)MathF.Round(target.ExtendBuffDurationChance * 100));
        var source = new StatusSource { character = actor, duration = isExtended ? duration + 1 : duration, statusLifespan = lifespan };
        var result = target.ContextData.AddStatus(status, source, ignoreExistingStatus, ignoreBlockingStatuses);
        // AddStatus has run by now, so a technical status still takes effect; only its label,
        // reports and statistics are left out.
        if (status.IsTechnicalStatus) return;

        battle.BattleMapVisuals.AnimateCharacterStatusLabel(target, status, result);
        if (result is StatusAdditionResult.Blocked or StatusAdditionResult.BlockedByBlockStatus) battle.DeltaManager.Delta.ReportBlockedStatus(target, status);
        // Existing is reported and counted like Added; other results end here.
        if (result is not (StatusAdditionResult.Added or StatusAdditionResult.Existing)) return;

        battle.DeltaManager.Delta.ReportAppliedStatus(target, status);
        AddAppliedStatusToStatistics(dto, actor, target, status);
        if (isExtended) AnimateCharacterLabel(target, HeroBattleLabelType.BuffExtended);
        if (isReflectingStatus) AnimateCharacterLabel(actor, HeroBattleLabelType.ReflectDebuff);
    }

    public void CharacterGainTurn(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target, bool gainActionOnly, string? effect)
    {
        if (!battle.BattleState.CharacterGainTurn(target, gainActionOnly)) return;
        // After the wave is over only the label is dropped: the delta still records the gain, as
        // do the actor's statistics if it is a whole turn.
        if (!battle.BattleState.IsWaveOver())
            AnimateCharacterLabel(target, gainActionOnly ? HeroBattleLabelType.ExtraAction : HeroBattleLabelType.ExtraTurn, 0, 0, effect);
        battle.DeltaManager.Delta.ReportExtraTurn(target);
        if (!gainActionOnly) StatsOf(actor).GaveExtraTurnRecords.Add(Record(dto, actor, target));
    }
}
