/*
 * Defines triggers for statuses that are applied, removed or blocked. Apart from
 * BattleTriggerOnAppliedBuffToAlly, which adds no test, they look up the target in a table of the
 * battle delta and search its list for a fitting status. A missing delta, table or entry counts as
 * no match. The triggers for gained, lost and blocked statuses share one search and differ only in
 * the table they choose.
 */
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Characters;
using Game.Characters.Statuses;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Triggers;

public sealed class BattleTriggerOnAppliedBuffToAlly() : BattleTriggerOnOwnEvent(0.6f);

public sealed class BattleTriggerOnAppliedDebuffToEnemy : BattleTrigger
{
    /// A debuff that doesn't trigger the effect when it is applied to an enemy. Null if all debuffs do.
    public CharacterStatusBaseData? ignoredStatus { get; init; }

    public override float PowerMultiplier => 0.6f;

    /// <summary>
    /// Without an ignored status this is true at once, and neither target nor delta is examined.
    /// Otherwise the target must have received at least one other debuff: the ignored one alone
    /// doesn't fit, but together with a second debuff it does.
    /// </summary>
    public override bool IsValid(ICharacter actor, ICharacter? target, BattleEngineUtils utils, BattleEngineDelta? delta) => ignoredStatus == null
        || target != null && delta?.StatusesApplied?.GetValueOrDefault(target)?.Exists(
            status => status.EffectType == StatusEffectType.Debuff && status != ignoredStatus) == true;
}

public sealed class BattleTriggerOnHeroGotStatus() : BattleTriggerOnTeamEvent(0.3f)
{
    /// The status that triggers the effect when a character gets it. A stronger status that replaces it counts, too.
    public required CharacterStatusBaseData status { get; init; }

    /// <summary>
    /// The relation is read in one direction: the new status must overshadow the wanted one. A
    /// status that the wanted one overshadows doesn't count for that reason.
    /// </summary>
    protected override bool IsEventFit(ICharacter actor, ICharacter target, BattleEngineDelta? delta) =>
        delta?.StatusesApplied?.GetValueOrDefault(target)?.Exists(got => got == status || got.OvershadowsStatuses.Contains(status)) == true;
}

public abstract class BattleTriggerOnHeroBaseBuffOrDebuff() : BattleTriggerOnTeamEvent(0.35f)
{
    public StatusEffectType statusType { get; init; }

    /// <summary>
    /// Picks the table to search. It is called only with a delta, and may return null if that has
    /// no such table.
    /// </summary>
    protected abstract Dictionary<ICharacter, List<CharacterStatusBaseData>>? RelevantStatusesPerHero(BattleEngineDelta delta);

    protected override bool IsEventFit(ICharacter actor, ICharacter target, BattleEngineDelta? delta) =>
        delta != null && RelevantStatusesPerHero(delta)?.GetValueOrDefault(target)?.Exists(status => status.EffectType == statusType) == true;
}

public sealed class BattleTriggerOnHeroGainedBuffOrDebuff : BattleTriggerOnHeroBaseBuffOrDebuff
{
    protected override Dictionary<ICharacter, List<CharacterStatusBaseData>>? RelevantStatusesPerHero(BattleEngineDelta delta) => delta.StatusesApplied;
}

public sealed class BattleTriggerOnHeroLostBuffOrDebuff : BattleTriggerOnHeroBaseBuffOrDebuff
{
    protected override Dictionary<ICharacter, List<CharacterStatusBaseData>>? RelevantStatusesPerHero(BattleEngineDelta delta) => delta.StatusesRemoved;
}

public sealed class BattleTriggerOnHeroBlockedStatus : BattleTriggerOnHeroBaseBuffOrDebuff
{
    protected override Dictionary<ICharacter, List<CharacterStatusBaseData>>? RelevantStatusesPerHero(BattleEngineDelta delta) => delta.StatusesBlocked;
}
