using Game.Characters.Statuses;
using Infrastructure.Enums;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Characters;

public sealed partial class CharacterContextData
{
    readonly List<CharacterStatus> statuses = [];
    readonly HashSet<string> immuneToStatusesNames = [];

    public event Action? OnStatusesChanged;

    /// Raised when only the durations of statuses have changed, which doesn't affect stats.
    public event Action? OnDurationsChanged;

    /// Raised when the character gets a status, even if he already had it.
    public event Action<CharacterStatus>? OnStatusAdded;
    public event Action<CharacterStatus>? OnStatusRemoved;

    /// All statuses of the character, the oldest first.
    public List<CharacterStatus> CharacterStatuses => statuses;

    public void UpdateStatusImmunitiesList(IEnumerable<CharacterStatusBaseData> immunities) =>
        immuneToStatusesNames.UnionWith(immunities.Select(status => status.DisplayName));

    public bool IsImmuneToStatus(CharacterStatusBaseData status) => immuneToStatusesNames.Contains(status.DisplayName);

    public bool HasOvershadowingStatus(CharacterStatusBaseData status)
    {
        foreach (var held in statuses) if (Contains(held.BaseData.OvershadowsStatuses, status.DisplayName)) return true;
        return false;
    }

    public bool HasStatusOrOvershadowingStatus(CharacterStatusBaseData status) => GetStatusByName(status.DisplayName) != null || HasOvershadowingStatus(status);

    public bool IsBlockingEffectTypeStatuses(StatusEffectType type) => type switch
    {
        StatusEffectType.Buff => HoldsModifier(ModifierType.BlockBuffs),
        StatusEffectType.Debuff => HoldsModifier(ModifierType.BlockDebuffs),
        _ => SwitchCaseUtils.UnhandledEnumValue(type, false),
    };

    public CharacterStatus? GetStatusByName(string displayName)
    {
        foreach (var status in statuses) if (status.DisplayName == displayName) return status;
        return null;
    }

    /// The first of the character's statuses that gives this modifier. Null if none does.
    public CharacterStatus? GetStatusByModifierType(ModifierType type)
    {
        if (!HoldsModifier(type)) return null;
        foreach (var status in statuses) if (status.BaseData.Gives(type)) return status;
        return null;
    }

    /// The character's buffs or debuffs that the player sees.
    public IEnumerable<CharacterStatus> GetStatusesByType(StatusEffectType type) => statuses.Where(status => status.IsShownAs(type));

    /// The character's buffs or debuffs that can be removed.
    public IEnumerable<CharacterStatus> GetRemovableStatusesByType(StatusEffectType type) => statuses.Where(status => status.IsRemovableAs(type));

    public bool HasStatusByType(StatusEffectType type)
    {
        foreach (var status in statuses) if (status.IsShownAs(type)) return true;
        return false;
    }

    public bool HasRemovableStatusByType(StatusEffectType type) => CountRemovableStatuses(type) > 0;
    public int CountRemovableStatuses(StatusEffectType type)
    {
        var count = 0;
        foreach (var status in statuses) if (status.IsRemovableAs(type)) count++;
        return count;
    }

    public bool HasStatusWithDuration(StatusEffectType type)
    {
        foreach (var status in statuses) if (status.IsShownAs(type) && status.DurationLeft != null) return true;
        return false;
    }

    /// The character's buff or debuff with the lowest power value. Of equal ones, the oldest. Null if he has none.
    public CharacterStatus? GetCharacterMinimumValuedStatusByType(StatusEffectType type)
    {
        CharacterStatus? least = null;
        foreach (var status in statuses)
            if (status.IsShownAs(type) && (least == null || status.BaseData.StatusPowerCalcValue < least.BaseData.StatusPowerCalcValue)) least = status;
        return least;
    }

    public StatusAdditionResult AddStatus(CharacterStatusBaseData data, StatusSource source,
        bool ignoreExistingStatuses = false, bool ignoreBlockingStatuses = false)
    {
        if (IsImmuneToStatus(data)) return StatusAdditionResult.Immune;
        if (HasOvershadowingStatus(data)) return StatusAdditionResult.Overshadowed;

        var status = ignoreExistingStatuses ? null : GetStatusByName(data.DisplayName);
        var isNew = status == null;
        if (status == null)
        {
            if (!ignoreBlockingStatuses)
            {
                if (IsBlockingEffectTypeStatuses(data.EffectType)) return StatusAdditionResult.BlockedByBlockStatus;
                for (var i = 0; i < data.ResistanceModifiers.Count; i++) if (Resists(data.ResistanceModifiers[i])) return StatusAdditionResult.Blocked;
            }
            statuses.Add(status = new(data));
            MarkModifierCacheDirty();
            if (data.Trigger != null) InvalidateListeners();
        }

        if (data.MaxDuration > 0 && source.IsRemovable) source.duration = Math.Min(source.duration, data.MaxDuration);
        status.Sources.Add(source);
        if (data.OvershadowsStatuses.Count > 0) RemoveOverridden(data.OvershadowsStatuses);
        NotifyStatusesChanged();
        LimitHealth();
        OnStatusAdded?.Invoke(status);
        return isNew ? StatusAdditionResult.Added : StatusAdditionResult.Existing;
    }

    void RemoveOverridden(IReadOnlyList<CharacterStatusBaseData> unwanted) => Remove(held => Contains(unwanted, held.DisplayName), notify: false);

    /// Removes the status with this displayed name from the character. If he has several, removes only the oldest. False if he has none.
    public bool RemoveStatusByName(string displayName) => GetStatusByName(displayName) is { } held && Remove(status => status == held).Count > 0;
    public IReadOnlyList<CharacterStatus> RemoveStatuses(IReadOnlyList<CharacterStatusBaseData> unwanted) =>
        Remove(status => Contains(unwanted, status.DisplayName) && status == GetStatusByName(status.DisplayName));
    public IReadOnlyList<CharacterStatus> RemoveStatusesWhenAttacked() => Remove(static status => status.BaseData.ShouldRemoveOnAttacked);
    public IReadOnlyList<CharacterStatus> RemoveStatusesWhenAttacking() => Remove(static status => status.BaseData.ShouldRemoveOnAttacking);

    /// Removes the character's statuses of this type that last for a number of turns. A status that he also has for another, permanent reason stays. Returns
    /// the statuses that were removed.
    public IReadOnlyList<CharacterStatus> RemoveRemovableStatusesByType(StatusEffectType type)
    {
        foreach (var status in GetRemovableStatusesByType(type).ToArray()) status.Sources.RemoveAll(source => source.IsRemovable);
        return CleanStatuses();
    }

    public CharacterStatus? RemoveRandomStatusByType(StatusEffectType type)
    {
        var chosen = PickAny(GetRemovableStatusesByType(type));
        chosen?.Sources.RemoveAll(source => source.IsRemovable);
        CleanStatuses();
        return chosen;
    }

    /// Removes the statuses that a revived character has lost by dying. Those that can't be removed stay, as do permanent ones and some that he gave himself.
    public void RemoveStatusesOnRevive()
    {
        foreach (var status in statuses)
            if (!status.BaseData.IsNonRemovable)
                status.Sources.RemoveAll(source => source.statusLifespan != StatusLifespan.Infinite
                    && (source.statusLifespan != StatusLifespan.WhileSourceAlive || source.character != character));
        CleanStatuses();
    }

    public void DecreaseStatusDurations(StatusDurationDecreaseTime time)
    {
        var hasAnyEnded = false;
        foreach (var status in statuses) if (status.BaseData.DurationDecreaseTime == time) hasAnyEnded |= status.DecreaseDuration();
        if (hasAnyEnded) CleanStatuses();
        else OnDurationsChanged?.Invoke();
    }

    public IReadOnlyList<CharacterStatus> AdjustStatusDuration(CharacterStatus status, int turns)
    {
        for (; turns < 0; turns++) status.DecreaseDuration();
        for (; turns > 0; turns--) status.IncreaseDuration();
        return CleanStatuses();
    }

    public CharacterStatus? PickStatusWithDuration(StatusEffectType type) => PickAny(GetStatusesByType(type).Where(status => status.DurationLeft != null));

    /// Removes and returns the character's statuses that no longer have a source, such as the character who gave them or the tile on which they apply. Also
    /// raises OnDurationsChanged, since other statuses may have lost one of several sources.
    public IReadOnlyList<CharacterStatus> CleanStatuses()
    {
        character.InvalidateContextCache();
        var removed = Remove(static status => status.Sources.Count == 0);
        OnDurationsChanged?.Invoke();
        return removed;
    }

    CharacterStatus? PickAny(IEnumerable<CharacterStatus> candidates) => candidates.ToArray() is { Length: > 0 } choice
        ? choice[Random.Next(choice.Length)] : null;

    bool Resists(ModifierType resistance) => Random.RandomBool(character.ResistanceModifierChanceValue(resistance));

    IReadOnlyList<CharacterStatus> Remove(Predicate<CharacterStatus> isUnwanted, bool notify = true)
    {
        if (!statuses.Exists(isUnwanted)) return [];
        var removed = statuses.FindAll(isUnwanted);
        foreach (var status in removed)
        {
            statuses.Remove(status);
            Battle?.Log.LogStatusRemoved(status.BaseData);
            OnStatusRemoved?.Invoke(status);
        }
        MarkModifierCacheDirty();
        if (notify) NotifyStatusesChanged();
        LimitHealth();
        return removed;
    }

    void NotifyStatusesChanged()
    {
        UpdateDisabledAbilities();
        OnStatusesChanged?.Invoke();
    }

    static bool Contains(IReadOnlyList<CharacterStatusBaseData> list, string displayName)
    {
        for (var i = 0; i < list.Count; i++) if (list[i].DisplayName == displayName) return true;
        return false;
    }
}
