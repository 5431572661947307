using Game.Characters.Statuses;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Characters;

public sealed partial class CharacterContextData
{
    readonly List<CharacterStatus> statuses = [];
    readonly HashSet<string> immuneToStatusesNames = [];

    public event Action? OnStatusesChanged;

    /// Raised for a status that was already there, too.
    public event Action<CharacterStatus>? OnStatusAdded;
    public event Action<CharacterStatus>? OnStatusRemoved;

    /// In the order in which they came.
    public List<CharacterStatus> CharacterStatuses => statuses;

    public void UpdateStatusImmunitiesList(IEnumerable<CharacterStatusBaseData> immunities) =>
        immuneToStatusesNames.UnionWith(immunities.Select(status => status.DisplayName));

    public bool IsImmuneToStatus(CharacterStatusBaseData status) => immuneToStatusesNames.Contains(status.DisplayName);

    public bool HasOvershadowingStatus(CharacterStatusBaseData status) =>
        statuses.Exists(held => Contains(held.BaseData.OvershadowsStatuses, status.DisplayName));

    public bool IsBlockingEffectTypeStatuses(StatusEffectType type) =>
        HoldsModifier(type == StatusEffectType.Buff ? ModifierType.BlockBuffs : ModifierType.BlockDebuffs);

    public CharacterStatus? GetStatusByName(string displayName) => statuses.Find(status => status.DisplayName == displayName);

    /// The first held status that gives this modifier.
    public CharacterStatus? GetStatusByModifierType(ModifierType type)
    {
        if (!HoldsModifier(type)) return null;
        return statuses.Find(status => status.BaseData.Modifiers.Any(modifier => modifier.ModifierType == type));
    }

    public StatusAdditionResult AddStatus(CharacterStatusBaseData data, StatusSource source, bool ignoreExistingStatuses = false, bool ignoreBlockingStatuses = false)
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
                if (data.ResistanceModifiers.Any(Resists)) return StatusAdditionResult.Blocked;
            }
            statuses.Add(status = new(data));
            MarkModifierCacheDirty();
        }

        if (data.MaxDuration > 0 && source.IsRemovable) source.duration = Math.Min(source.duration, data.MaxDuration);
        status.Sources.Add(source);
        Remove(statuses.FindAll(held => Contains(data.OvershadowsStatuses, held.DisplayName)), notify: false);
        NotifyStatusesChanged();
        OnStatusAdded?.Invoke(status);
        return isNew ? StatusAdditionResult.Added : StatusAdditionResult.Existing;
    }

    /// Drops what has no reason left.
    public List<CharacterStatus> CleanStatuses() => Remove(statuses.FindAll(status => status.Sources.Count == 0));

    bool Resists(ModifierType resistance) => Battle?.Random.RandomBool(character.ResistanceModifierChanceValue(resistance)) ?? false;

    List<CharacterStatus> Remove(List<CharacterStatus> removed, bool notify = true)
    {
        foreach (var status in removed)
        {
            statuses.Remove(status);
            OnStatusRemoved?.Invoke(status);
        }
        if (removed.Count == 0) return removed;

        MarkModifierCacheDirty();
        if (notify) NotifyStatusesChanged();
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
