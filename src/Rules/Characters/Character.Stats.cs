/*
 * Calculates stats in two stages. ComputeBeforeBattle applies progression and the stat sources to
 * the base value, then Compute lets the context add statuses, traits and talents, except for
 * dragons. Each stage has its own cache, so a status change through InvalidateContextCache only
 * repeats the second stage. A change to what the first stage reads needs ResetStatCache, which
 * drops both.
 */
using Game.Characters.Growth;

namespace Game.Characters;

public sealed partial class Character
{
    /// <summary>
    /// The first cache holds finished results, the second the results of ComputeBeforeBattle.
    /// </summary>
    readonly StatCache values = new(), valuesBeforeBattle = new();
    /// <summary>
    /// Results without location-based statuses differ from the normal ones, so they get their own
    /// cache, created on first use. Toggling ShouldIgnoreLocationBasedContextStatuses therefore
    /// needs no invalidation.
    /// </summary>
    StatCache? valuesElsewhere;

    /// Cached stats are valid for one generation, and every change starts a new one. A change outside of battle also invalidates the stats cached before the
    /// battle.
    int generation = 1, generationBeforeBattle = 1;

    public bool ShouldCacheStats { get; set; }
    public bool ShouldIgnoreLocationBasedContextStatuses { get; set; }

    public void InvalidateContextCache() => generation++;

    public void ResetStatCache()
    {
        // Without this step, Compute would go on using the old results of the first stage, even
        // after InvalidateContextCache.
        generationBeforeBattle++;
        abilitiesPowerInBattle = null;
        InvalidateContextCache();
    }

    public int GetStatValueByType(CharacterStatType statType, StatFilter filter)
    {
        // The cache key has no filter, so only results for StatFilter.All may be stored. Otherwise
        // a partial value could be returned as the full one.
        if (!ShouldCacheStats || filter != StatFilter.All) return ComputeStat(statType, filter);
        // The base value of a stat is always the character's own, so the cache key doesn't need it.
        var type = (ModifierType)statType;
        return (int)(Cache.TryGet(type, 0, generation, out var value) ? value : Cache.Store(type, 0, generation, ComputeStat(statType, filter)));
    }

    /// <summary>
    /// Here the caller chooses the base value, so it is part of the key: the same modifier asked
    /// for with 100 and with 200 gets two entries.
    /// </summary>
    public float GetModifierValue(float baseValue, ModifierType modifierType, StatFilter filter)
    {
        if (!ShouldCacheStats || filter != StatFilter.NoProgression || !StatCache.CanStore(modifierType, filter))
            return Compute(baseValue, modifierType, filter);
        return Cache.TryGet(modifierType, baseValue, generation, out var value) ? value
            : Cache.Store(modifierType, baseValue, generation, Compute(baseValue, modifierType, filter));
    }

    StatCache Cache => ShouldIgnoreLocationBasedContextStatuses ? valuesElsewhere ??= new() : values;

    int ComputeStat(CharacterStatType statType, StatFilter filter)
    {
        // Movement range is the one stat that can be 0 despite its minimum of 1: when its base is
        // 0, or when the filter includes the context and NoMovement is held.
        if (statType == CharacterStatType.MovementRange
            && (BaseData.MovementRange == 0 || (filter & StatFilter.Context) != 0 && ContextData.HoldsModifier(ModifierType.NoMovement))) return 0;

        var (baseValue, minimum) = statType switch
        {
            CharacterStatType.Attack => (BaseData.Attack, 1),
            CharacterStatType.Defense => (BaseData.Defense, 1),
            CharacterStatType.MaxHealth => (BaseData.Health, 1),
            CharacterStatType.MovementRange => (BaseData.MovementRange, 1),
            CharacterStatType.SkillRange => (BaseData.AbilityRange, 1),
            CharacterStatType.CriticalDamage => (BaseData.CriticalDamage, 0),
            CharacterStatType.CriticalRate => (BaseData.CriticalRate, 0),
            CharacterStatType.BlockDamage => (BaseData.BlockDamage, 0),
            CharacterStatType.BlockRate => (BaseData.BlockRate, 0),
            CharacterStatType.Pierce => (BaseData.Pierce, 0),
            CharacterStatType.ShieldEfficiency => ((float)BaseData.ShieldEfficiency, 0),
            _ => throw new ArgumentOutOfRangeException(nameof(statType), statType, null),
        };
        // Rounds first and then applies the minimum, so an attack of 0.4 becomes 0 and then 1. The
        // cast needs each stat type to have the same number as its modifier type.
        return Math.Max(minimum, (int)MathF.Round(Compute(baseValue, (ModifierType)statType, filter)));
    }

    float Compute(float baseValue, ModifierType type, StatFilter filter)
    {
        float before;
        if (!ShouldCacheStats || !StatCache.CanStore(type, filter)) before = ComputeBeforeBattle(baseValue, type, filter);
        else if (!valuesBeforeBattle.TryGet(type, baseValue, generationBeforeBattle, out before))
            before = valuesBeforeBattle.Store(type, baseValue, generationBeforeBattle, ComputeBeforeBattle(baseValue, type, filter));
        return IsDragon ? before : ContextData.GetStatValue(type, filter, before, ShouldIgnoreLocationBasedContextStatuses);
    }

    float ComputeBeforeBattle(float baseValue, ModifierType type, StatFilter filter)
    {
        var value = (filter & StatFilter.Progression) != 0 ? CharacterProgressionConfig.ApplyModifiersForStat(this, type, baseValue) : baseValue;
        // Dragons only get progression. The stat sources don't affect them.
        if (IsDragon) return value;

        var (multiplier, additive) = (1f, 0);
        // The sources collect into multiplier and additive, but the first one that returns a set
        // value ends the calculation and replaces everything, including progression. Otherwise 100
        // with multiplier 1.2 and additive 10 gives 130.
        foreach (var source in services.StatSources)
            if ((source.Filter & filter) != 0 && source.GetModifierValue(this, type, filter, ref multiplier, ref additive) is { } set) return set;
        return multiplier * value + additive;
    }
}
