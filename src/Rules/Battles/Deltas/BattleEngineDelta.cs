using Game.Battles.Atomics;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;

namespace Game.Battles.Deltas;

/// How one target was attacked while everybody stood where they stood.
public readonly record struct AttackDelta(ICharacter target, CharacterAbilityRangeType rangeType, Placements Placements);

/// Everything that one action changed. What never happened is null. Reactions and some conditions read it.
public sealed class BattleEngineDelta
{
    public ICharacter? ActingCharacter { get; set; }
    public CharacterAbilityBase? UsedAbility { get; set; }
    public bool IsWaveStart { get; set; }

    /// The action includes an attack that a character makes by itself.
    public bool IsAutoAbilityExecution { get; set; }
    public bool HadCriticalHit { get; private set; }

    public Dictionary<ICharacter, int>? CharacterHealthDelta { get; private set; }
    public Dictionary<ICharacter, int>? CharacterShieldsDelta { get; private set; }
    public Dictionary<ICharacter, (CharacterPositions? Start, CharacterPositions End)>? CharacterPositionDelta { get; private set; }
    public Dictionary<ICharacter, int>? CharacterStepsMoved { get; private set; }
    public List<(ICharacter Character, ConditionActionPushOrPull Action)>? CharacterPushedOrPulled { get; private set; }

    /// With the number of hits.
    public Dictionary<AttackDelta, int>? TargetsAttacked { get; private set; }
    public List<ICharacter>? CharactersBlockedAttacks { get; private set; }
    public List<ICharacter>? TargetsHealed { get; private set; }
    public List<ICharacter>? ExtraTurnCharacters { get; private set; }

    /// New ones and revived ones.
    public List<(ICharacter Character, bool IsNew)>? CharactersAddedToBattle { get; private set; }
    public List<ICharacter>? DeadCharacters { get; private set; }
    public List<ICharacter>? RevivedCharacters { get; private set; }

    public Dictionary<ICharacter, List<CharacterStatusBaseData>>? StatusesApplied { get; private set; }
    public Dictionary<ICharacter, List<CharacterStatusBaseData>>? StatusesRemoved { get; private set; }
    public Dictionary<ICharacter, List<CharacterStatusBaseData>>? StatusesBlocked { get; private set; }

    public bool HasDelta() => CharacterHealthDelta != null || CharacterShieldsDelta != null || CharacterPositionDelta != null
        || CharacterStepsMoved != null || TargetsAttacked != null || CharactersBlockedAttacks != null || TargetsHealed != null
        || ExtraTurnCharacters != null || CharactersAddedToBattle != null || DeadCharacters != null || RevivedCharacters != null
        || StatusesApplied != null || StatusesRemoved != null || StatusesBlocked != null;

    public bool HasCharacterShieldsChanged(ICharacter character) => CharacterShieldsDelta?.GetValueOrDefault(character) is not (null or 0);

    public void ReportCharacterHealthChanged(ICharacter character, int change) => Add(CharacterHealthDelta ??= [], character, change);
    public void ReportCharacterShieldsChanged(ICharacter character, int change) => Add(CharacterShieldsDelta ??= [], character, change);

    /// The first start and the last end count.
    public void ReportCharacterPositionChanged(ICharacter character, CharacterPositions? startPos, CharacterPositions endPos)
    {
        CharacterPositionDelta ??= [];
        CharacterPositionDelta[character] = (CharacterPositionDelta.TryGetValue(character, out var known) ? known.Start : startPos, endPos);
    }

    /// Without steps nothing happened.
    public void ReportCharacterMoved(ICharacter character, int? steps, ConditionActionPushOrPull? actionPushOrPull = null)
    {
        if (steps is not { } moved) return;
        Add(CharacterStepsMoved ??= [], character, moved);
        if (actionPushOrPull is { } action) (CharacterPushedOrPulled ??= []).Add((character, action));
    }

    public void ReportCharacterAttacked(ICharacter character, CharacterAbilityRangeType rangeType, Placements placements) =>
        Add(TargetsAttacked ??= [], new AttackDelta(character, rangeType, placements), 1);

    public void ReportCharacterBlockedAttack(ICharacter target) => AddOnce(CharactersBlockedAttacks ??= [], target);
    public void ReportCriticalHit() => HadCriticalHit = true;
    public void ReportTargetHealed(ICharacter character) => AddOnce(TargetsHealed ??= [], character);
    public void ReportExtraTurn(ICharacter character) => AddOnce(ExtraTurnCharacters ??= [], character);

    public void ReportCharacterAddedToBattle(ICharacter character, bool isNew) => (CharactersAddedToBattle ??= []).Add((character, isNew));
    public void ReportCharacterDeath(ICharacter character) => (DeadCharacters ??= []).Add(character);
    public void ReportCharacterRevived(ICharacter character) => (RevivedCharacters ??= []).Add(character);

    public void ReportAppliedStatus(ICharacter target, CharacterStatusBaseData status) => Add(StatusesApplied ??= [], target, status);
    public void ReportBlockedStatus(ICharacter target, CharacterStatusBaseData status) => Add(StatusesBlocked ??= [], target, status);
    public void ReportRemovedStatus(ICharacter target, CharacterStatusBaseData status) => Add(StatusesRemoved ??= [], target, status);
    public void ReportRemovedStatuses(ICharacter target, IReadOnlyList<CharacterStatus> statuses)
    {
        foreach (var status in statuses) ReportRemovedStatus(target, status.BaseData);
    }

    static void Add<T>(Dictionary<T, int> sums, T key, int change) where T : notnull => sums[key] = sums.GetValueOrDefault(key) + change;

    static void Add(Dictionary<ICharacter, List<CharacterStatusBaseData>> lists, ICharacter target, CharacterStatusBaseData status)
    {
        if (!lists.TryGetValue(target, out var list)) lists[target] = list = [];
        list.Add(status);
    }

    static void AddOnce(List<ICharacter> characters, ICharacter character)
    {
        if (!characters.Contains(character)) characters.Add(character);
    }
}
