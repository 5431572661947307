using Game.Battles.Atomics;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Infrastructure.Pools;

namespace Game.Battles.Deltas;

/// An attack on one target, with the positions of all characters at that time.
public readonly record struct AttackDelta(ICharacter target, CharacterAbilityRangeType rangeType, Placements Placements);

/// All changes made by one action, which triggers and conditions read. Null for things that didn't happen.
public sealed class BattleEngineDelta
{
    readonly Dictionary<ICharacter, int> health = [], shields = [], stepsMoved = [];
    readonly Dictionary<ICharacter, (CharacterPositions? Start, CharacterPositions End)> places = [];
    readonly Dictionary<AttackDelta, int> attacked = [];
    readonly Dictionary<ICharacter, List<CharacterStatusBaseData>> statusesApplied = [], statusesRemoved = [], statusesBlocked = [];
    readonly VududuzGenericListPool<CharacterStatusBaseData> statusLists = new();
    readonly List<(ICharacter Character, ConditionActionPushOrPull Action)> pushed = [];
    readonly List<(ICharacter Character, bool IsNew)> added = [];
    readonly List<ICharacter> blockers = [], healed = [], extraTurns = [], dead = [], revived = [];

    public ICharacter? ActingCharacter { get; set; }
    public CharacterAbilityBase? UsedAbility { get; set; }
    public bool IsWaveStart { get; set; }

    /// True if the action includes an attack that a character makes automatically, for example in retaliation.
    public bool IsAutoAbilityExecution { get; set; }
    public bool HadCriticalHit { get; private set; }

    public Dictionary<ICharacter, int>? CharacterHealthDelta => health.Count > 0 ? health : null;
    public Dictionary<ICharacter, int>? CharacterShieldsDelta => shields.Count > 0 ? shields : null;
    public Dictionary<ICharacter, (CharacterPositions? Start, CharacterPositions End)>? CharacterPositionDelta => places.Count > 0 ? places : null;
    public Dictionary<ICharacter, int>? CharacterStepsMoved => stepsMoved.Count > 0 ? stepsMoved : null;
    public List<(ICharacter Character, ConditionActionPushOrPull Action)>? CharacterPushedOrPulled => pushed.Count > 0 ? pushed : null;

    /// The attacks during the action, each with its number of hits. Null if there were none.
    public Dictionary<AttackDelta, int>? TargetsAttacked => attacked.Count > 0 ? attacked : null;
    public List<ICharacter>? CharactersBlockedAttacks => blockers.Count > 0 ? blockers : null;
    public List<ICharacter>? TargetsHealed => healed.Count > 0 ? healed : null;
    public List<ICharacter>? ExtraTurnCharacters => extraTurns.Count > 0 ? extraTurns : null;

    /// The characters that the action has added to the battle. IsNew is false for revived ones. Null if there are none.
    public List<(ICharacter Character, bool IsNew)>? CharactersAddedToBattle => added.Count > 0 ? added : null;
    public List<ICharacter>? DeadCharacters => dead.Count > 0 ? dead : null;
    public List<ICharacter>? RevivedCharacters => revived.Count > 0 ? revived : null;

    public Dictionary<ICharacter, List<CharacterStatusBaseData>>? StatusesApplied => statusesApplied.Count > 0 ? statusesApplied : null;
    public Dictionary<ICharacter, List<CharacterStatusBaseData>>? StatusesRemoved => statusesRemoved.Count > 0 ? statusesRemoved : null;
    public Dictionary<ICharacter, List<CharacterStatusBaseData>>? StatusesBlocked => statusesBlocked.Count > 0 ? statusesBlocked : null;

    public bool HasDelta() => CharacterHealthDelta != null || CharacterShieldsDelta != null || CharacterPositionDelta != null
        || CharacterStepsMoved != null || TargetsAttacked != null || CharactersBlockedAttacks != null || TargetsHealed != null
        || ExtraTurnCharacters != null || CharactersAddedToBattle != null || DeadCharacters != null || RevivedCharacters != null
        || StatusesApplied != null || StatusesRemoved != null || StatusesBlocked != null;

    /// Clears this record of changes in the battle, so that it can be reused.
    public void Clear()
    {
        (ActingCharacter, UsedAbility, IsWaveStart, IsAutoAbilityExecution, HadCriticalHit) = (null, null, false, false, false);
        health.Clear();
        shields.Clear();
        stepsMoved.Clear();
        places.Clear();
        attacked.Clear();
        Clear(statusesApplied);
        Clear(statusesRemoved);
        Clear(statusesBlocked);
        pushed.Clear();
        added.Clear();
        blockers.Clear();
        healed.Clear();
        extraTurns.Clear();
        dead.Clear();
        revived.Clear();
    }

    public bool HasCharacterShieldsChanged(ICharacter character) => CharacterShieldsDelta?.GetValueOrDefault(character) is not (null or 0);

    public void ReportCharacterHealthChanged(ICharacter character, int change) => Add(health, character, change);
    public void ReportCharacterShieldsChanged(ICharacter character, int change) => Add(shields, character, change);

    /// Records a change of position. For several moves of a character, the first start and the last end are kept.
    public void ReportCharacterPositionChanged(ICharacter character, CharacterPositions? startPos, CharacterPositions endPos) =>
        places[character] = (places.TryGetValue(character, out var known) ? known.Start : startPos, endPos);

    /// Records the number of steps that a character has moved, for abilities that react to it. actionPushOrPull is set if another character has pushed or
    /// pulled it. Does nothing if `steps` is null.
    public void ReportCharacterMoved(ICharacter character, int? steps, ConditionActionPushOrPull? actionPushOrPull = null)
    {
        if (steps is not { } moved) return;
        Add(stepsMoved, character, moved);
        if (actionPushOrPull is { } action) pushed.Add((character, action));
    }

    public void ReportCharacterAttacked(ICharacter character, CharacterAbilityRangeType rangeType, Placements placements) =>
        Add(attacked, new AttackDelta(character, rangeType, placements), 1);

    public void ReportCharacterBlockedAttack(ICharacter target) => AddOnce(blockers, target);
    public void ReportCriticalHit() => HadCriticalHit = true;
    public void ReportTargetHealed(ICharacter character) => AddOnce(healed, character);
    public void ReportExtraTurn(ICharacter character) => AddOnce(extraTurns, character);

    public void ReportCharacterAddedToBattle(ICharacter character, bool isNew) => added.Add((character, isNew));
    public void ReportCharacterDeath(ICharacter character) => dead.Add(character);
    public void ReportCharacterRevived(ICharacter character) => revived.Add(character);

    public void ReportAppliedStatus(ICharacter target, CharacterStatusBaseData status) => Add(statusesApplied, target, status);
    public void ReportBlockedStatus(ICharacter target, CharacterStatusBaseData status) => Add(statusesBlocked, target, status);
    public void ReportRemovedStatus(ICharacter target, CharacterStatusBaseData status) => Add(statusesRemoved, target, status);
    public void ReportRemovedStatuses(ICharacter target, IReadOnlyList<CharacterStatus> statuses)
    {
        foreach (var status in statuses) ReportRemovedStatus(target, status.BaseData);
    }

    static void Add<T>(Dictionary<T, int> sums, T key, int change) where T : notnull => sums[key] = sums.GetValueOrDefault(key) + change;

    void Add(Dictionary<ICharacter, List<CharacterStatusBaseData>> lists, ICharacter target, CharacterStatusBaseData status)
    {
        if (!lists.TryGetValue(target, out var list)) lists[target] = list = statusLists.Pool.Spawn();
        list.Add(status);
    }

    void Clear(Dictionary<ICharacter, List<CharacterStatusBaseData>> lists)
    {
        foreach (var list in lists.Values) statusLists.Pool.Despawn(list);
        lists.Clear();
    }

    static void AddOnce(List<ICharacter> characters, ICharacter character)
    {
        if (!characters.Contains(character)) characters.Add(character);
    }
}
